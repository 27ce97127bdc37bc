import { size } from '@/ui/look/device';
import type { Theme } from '@/ui/look/theme';

/** Of what is won and lost, dark or light enough to be read on the page. */
export const outcomeInks = ({ isDark }: Pick<Theme, 'isDark'>) =>
  isDark ? { good: '#34C06A', bad: '#F0716C' } : { good: '#15803D', bad: '#C62F2C' };

/** Of the row with both players, and where the window is low. */
export const headHeight = size({ phone: 72, small: 62, tablet: 80 });
export const lowHeadHeight = 60;
