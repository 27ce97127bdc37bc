import { useEffect, useEffectEvent, useState } from 'react';
import { Pressable, Text, View } from 'react-native';
import { useRecovery } from '@/catalogue/rows/useRecovery';
import { useCategories } from '@/content/useCategories';
import { t } from '@/i18n/i18n';
import { accessible } from '@/platform/access/accessible';
import { haptic } from '@/ui/feedback/haptic';
import { AppColors } from '@/ui/look/palette';
import { themedStyles, useTheme } from '@/ui/look/theme';
import { Shimmer, ShimmerBlock } from '@/ui/motion/Shimmer';
import { RetryButton } from '@/ui/press/RetryButton';
import { display } from '@/ui/text/kinds';

interface InterestChipsProps {
  chosen: readonly number[];
  onChange: (chosen: readonly number[]) => void;
}

const mostInterests = 20;

/** What the user likes, to fill Home from the first minute. */
export function InterestChips({ chosen, onChange }: InterestChipsProps) {
  const s = styles(useTheme());
  const { categories, error, recover, fetchCategoriesPreview } = useCategories();
  useRecovery(recover);
  const [hasNone, setHasNone] = useState(false);

  async function load() {
    const answer = await fetchCategoriesPreview();
    setHasNone(answer?.categories.length === 0);
  }
  const loadAtFirst = useEffectEvent(load);
  useEffect(() => void loadAtFirst(), []);

  function toggle(id: number) {
    haptic('selection');
    if (chosen.includes(id)) onChange(chosen.filter((other) => other !== id));
    else if (chosen.length < mostInterests) onChange([...chosen, id]);
  }

  if (hasNone) return null;
  return (
    <View style={s.section}>
      <Text style={s.heading} {...accessible({ role: 'header' })}>
        {t('registration.interestsSelection.title')}
      </Text>
      <Text style={s.explanation}>{t('registration.interestsSelection.subtitle')}</Text>
      {error && categories.length === 0 && (
        <RetryButton
          label={t('home.userCategories.accessibility.retryLabel')}
          hint={t('home.userCategories.accessibility.retryHint')}
          onPress={load}
          style={s.retry}
        />
      )}
      {!error && categories.length === 0 && <ChipsSkeleton />}
      <View style={s.chips}>
        {categories.map(({ id, name }) => {
          const isChosen = chosen.includes(id);
          return (
            <Pressable
              key={id}
              onPress={() => toggle(id)}
              style={[s.chip, isChosen && s.chosenChip]}
              {...accessible({
                role: 'switch',
                label: name,
                hint: t(
                  isChosen
                    ? 'registration.interestsSelection.accessibility.deselectHint'
                    : 'registration.interestsSelection.accessibility.selectHint',
                ),
                selected: isChosen,
              })}
            >
              <Text style={[s.name, isChosen && s.chosenName]}>{name}</Text>
            </Pressable>
          );
        })}
      </View>
    </View>
  );
}

const widths = [90, 110, 84, 70, 120, 96, 104, 88, 130, 76, 116, 92];

function ChipsSkeleton() {
  const s = styles(useTheme());
  return (
    <Shimmer style={s.chips}>
      {widths.map((width) => (
        <ShimmerBlock key={width} style={{ width, height: 42, borderRadius: 21 }} />
      ))}
    </Shimmer>
  );
}

const styles = themedStyles((theme) => ({
  section: { maxWidth: 640, marginTop: 8, gap: 16 },
  heading: { textAlign: 'center', ...display, fontSize: 18, color: theme.text },
  explanation: { textAlign: 'center', fontSize: 14, lineHeight: 20, color: theme.faded },
  retry: { padding: 20 },
  chips: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', gap: 10 },
  chip: {
    paddingHorizontal: 16,
    paddingVertical: 10,
    borderWidth: 1,
    borderRadius: 20,
    borderColor: theme.border,
    backgroundColor: theme.isDark ? AppColors.gray800 : AppColors.white,
  },
  chosenChip: { borderColor: theme.accent, backgroundColor: theme.accent },
  name: { fontSize: 15, fontWeight: '600', color: theme.text },
  chosenName: { color: theme.onAccent },
}));
