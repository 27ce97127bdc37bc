import { t } from '@/i18n/i18n';
import { withOpacity } from '@/lib/colours';
import { AppColors } from '@/ui/look/palette';
import { themedStyles, useTheme } from '@/ui/look/theme';
import { Tap } from '@/ui/press/Tap';
import { Body } from '@/ui/text/texts';

interface ReasonItemProps {
  reason: string;
  isSelected: boolean;
  onPress: () => void;
}

export function ReasonItem({ reason, isSelected, onPress }: ReasonItemProps) {
  const s = styles(useTheme());
  return (
    <Tap
      onPress={onPress}
      guardMs={0}
      style={[s.item, isSelected && s.selected]}
      role="checkbox"
      label={reason}
      hint={t('report.accessibility.reasonHint')}
      selected={isSelected}
    >
      <Body faded={!isSelected} style={isSelected && s.chosenText}>
        {reason}
      </Body>
    </Tap>
  );
}

const styles = themedStyles(({ isDark, accent }) => ({
  item: {
    paddingVertical: 14,
    paddingHorizontal: 16,
    borderWidth: 2,
    borderRadius: 12,
    borderColor: isDark ? AppColors.gray700 : AppColors.gray200,
    backgroundColor: isDark ? AppColors.gray800 : AppColors.white,
  },
  selected: { borderColor: accent, backgroundColor: withOpacity(accent, isDark ? 0.1 : 0.05) },
  chosenText: { fontWeight: '600' },
}));
