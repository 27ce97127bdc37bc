import type { Theme } from '@/ui/look/theme';

/** Of what is won and lost, dark or light enough to be read on the page. */
export const outcomeInks = ({ isDark }: Pick<Theme, 'isDark'>) =>
  isDark ? { good: '#34C06A', bad: '#F0716C' } : { good: '#15803D', bad: '#C62F2C' };

/** Rounds of a match; the last one counts double. */
export const roundCount = 7;

/** Six rounds of ten points, and the last one. */
export const highestScore = 80;
