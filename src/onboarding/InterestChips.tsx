import { useEffect } from 'react';
import { Pressable, Text, View } from 'react-native';
import { useCategories } from '@/content/useCategories';
import { t } from '@/i18n/i18n';
import { accessible } from '@/platform/accessible';
import { haptic } from '@/ui/feedback/haptic';
import { AppColors } from '@/ui/palette';
import { themedStyles, useTheme } from '@/ui/theme';

interface InterestChipsProps {
  chosen: readonly number[];
  onChange: (chosen: readonly number[]) => void;
}

const mostInterests = 20;

/** What the user likes, to fill Home from the first minute. Without a network there is nothing to choose. */
export function InterestChips({ chosen, onChange }: InterestChipsProps) {
  const s = styles(useTheme());
  const { categories, fetchCategoriesPreview } = useCategories();
  useEffect(() => void fetchCategoriesPreview({}), [fetchCategoriesPreview]);
  if (categories.length === 0) return null;

  function toggle(id: number) {
    void haptic('selection');
    if (chosen.includes(id)) onChange(chosen.filter((other) => other !== id));
    else if (chosen.length < mostInterests) onChange([...chosen, id]);
  }

  return (
    <View style={s.section}>
      <Text style={s.heading} {...accessible({ role: 'header' })}>
        {t('registration.interestsSelection.title')}
      </Text>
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

const styles = themedStyles((theme) => ({
  section: { maxWidth: 640, marginTop: 8, gap: 16 },
  heading: { textAlign: 'center', fontSize: 18, fontWeight: '700', color: theme.text },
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
