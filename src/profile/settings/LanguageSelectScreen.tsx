import { useState } from 'react';
import { AVAILABLE_LANGUAGES, i18n, type Language, t } from '@/i18n/i18n';
import { LocalLanguageService } from '@/i18n/LocalLanguageService';
import { resetRoot } from '@/navigation/rootNavigation';
import { useClosePage } from '@/navigation/useClosePage';
import { useHold } from '@/navigation/useHold';
import { RadioRow } from '@/ui/form/RadioRow';
import { SettingsBox } from '@/ui/form/SettingsBox';
import { Page } from '@/ui/page/Page';

/** Each calls itself by its own name, so that everybody finds theirs. */
const names: Record<Language, string> = { en: 'English', es: 'Español' };

/** The choice shows at once on this page; the ones below are built anew when the user leaves it. */
export function LanguageSelectScreen() {
  const [atOpening] = useState(i18n.locale);
  const [selected, setSelected] = useState(i18n.locale);
  // The language that the page speaks: texts are looked up when something is drawn for the first time.
  const [spoken, setSpoken] = useState(i18n.locale);
  const close = useClosePage();
  const hasChanged = spoken !== atOpening;

  const startAnew = () => resetRoot('TabNavigator');
  useHold(hasChanged, () => {
    startAnew();
    return true;
  });

  async function select(language: Language) {
    setSelected(language);
    await LocalLanguageService.setAndApplyLanguage(i18n, language, AVAILABLE_LANGUAGES);
    setSelected(i18n.locale);
    setSpoken(i18n.locale);
  }

  return (
    <Choice
      key={spoken}
      selected={selected}
      onSelect={(language) => void select(language)}
      onLeave={hasChanged ? startAnew : close}
    />
  );
}

interface ChoiceProps {
  selected: Language;
  onSelect: (language: Language) => void;
  onLeave: () => void;
}

function Choice({ selected, onSelect, onLeave }: ChoiceProps) {
  return (
    <Page title={t('settings.selectLanguage')} onGoBack={onLeave}>
      <SettingsBox choiceOf={t('settings.selectLanguage')}>
        {AVAILABLE_LANGUAGES.map((language) => (
          <RadioRow
            key={language}
            label={names[language]}
            hint={t('settings.accessibility.languageSelectHint')}
            isSelected={language === selected}
            onPress={() => onSelect(language)}
          />
        ))}
      </SettingsBox>
    </Page>
  );
}
