import { useState } from 'react';
import { ScrollView, Text } from 'react-native';
import { t } from '@/i18n/i18n';
import { resetRoot } from '@/navigation/rootNavigation';
import { accessible } from '@/platform/access/accessible';
import { wait } from '@/platform/clock';
import { beginAnew } from '@/session/startOver';
import { LocalCategoriesService } from '@/store/reading/LocalCategoriesService';
import { LocalOnboardingService } from '@/store/user/LocalOnboardingService';
import { tellFailure } from '@/ui/feedback/tellFailure';
import { size } from '@/ui/look/device';
import { themedStyles, useTheme } from '@/ui/look/theme';
import { CustomSafeAreaView } from '@/ui/page/CustomSafeAreaView';
import { Picture } from '@/ui/pictures/Picture';
import { pictures } from '@/ui/pictures/pictures';
import { PrimaryButton } from '@/ui/press/PrimaryButton';
import { display } from '@/ui/text/kinds';
import { InterestChips } from './InterestChips';

/** The second tap of a double tap would land on the page that follows. */
const doubleTap = 300;

export function OnboardingScreen() {
  const s = styles(useTheme());
  const [interests, setInterests] = useState<readonly number[]>([]);
  const [isLeaving, setIsLeaving] = useState(false);

  async function start() {
    setIsLeaving(true);
    if (!(await beginAnew())) {
      setIsLeaving(false);
      tellFailure(undefined, 'errors.genericError');
      return;
    }
    if (interests.length > 0) {
      await LocalCategoriesService.markMultipleCategoriesAsFavorite(interests).catch((error) =>
        tellFailure(error, 'errors.saveInterestsError'),
      );
    }
    await Promise.all([LocalOnboardingService.markOnboardingCompleted(), wait(doubleTap)]);
    resetRoot('TabNavigator', { firstTime: true });
  }

  return (
    <CustomSafeAreaView style={s.screen}>
      <ScrollView contentContainerStyle={s.content}>
        <Picture source={pictures.smallIcon} style={s.picture} />
        <Text style={s.title} {...accessible({ role: 'header', level: 1 })}>
          {t('onboarding.title')}
        </Text>
        <Text style={s.description}>{t('onboarding.description')}</Text>
        <InterestChips chosen={interests} onChange={setInterests} />
      </ScrollView>
      <PrimaryButton label={t('common.continue')} onPress={start} loading={isLeaving} style={s.button} />
    </CustomSafeAreaView>
  );
}

const pictureSize = size({ phone: 120, small: 88, tablet: 200 });

const styles = themedStyles((theme) => ({
  screen: { backgroundColor: theme.background },
  content: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', gap: 16, padding: 24 },
  picture: { width: pictureSize, height: pictureSize, borderRadius: pictureSize / 4 },
  title: {
    maxWidth: 480,
    textAlign: 'center',
    ...display,
    fontSize: size({ phone: 28, small: 24, tablet: 34 }),
    color: theme.text,
  },
  description: { maxWidth: 480, textAlign: 'center', fontSize: 16, lineHeight: 24, color: theme.faded },
  button: { alignSelf: 'center', width: '88%', maxWidth: 480, marginVertical: 16 },
}));
