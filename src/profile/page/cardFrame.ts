import { size } from '@/ui/look/device';
import { AppColors } from '@/ui/look/palette';
import type { Theme } from '@/ui/look/theme';

/** What the cards at the head of the page have in common. */
export const cardFrame = ({ isDark }: Theme) =>
  ({
    padding: size({ phone: 16, tablet: 24 }),
    borderRadius: 20,
    borderWidth: 1,
    borderColor: isDark ? AppColors.gray700 : AppColors.gray200,
    backgroundColor: isDark ? AppColors.gray800 : AppColors.white,
  }) as const;
