import { size } from '@/ui/look/device';
import { AppColors } from '@/ui/look/palette';
import type { Theme } from '@/ui/look/theme';

/** What the cards of the page have in common. */
export const cardFrame = ({ isDark }: Theme) =>
  ({
    padding: size({ phone: 24, tablet: 32 }),
    borderRadius: 16,
    borderWidth: 1,
    borderColor: isDark ? AppColors.gray700 : AppColors.gray300,
    backgroundColor: isDark ? AppColors.gray800 : AppColors.white,
  }) as const;
