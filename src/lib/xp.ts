/** What an article brings that counts as read for the first time, before the multipliers. */
export const articlePoints = 50;

/** What a reading streak makes of every award: a hundredth more per day, and a fifth from a whole week on. */
export const computeStreakMultiplier = (days: number) => (days >= 7 ? 1.2 : 1 + 0.01 * days);

/**
 * The XP to store or show for a sum of points. The factors are multiplied first, then the sum, and the result is
 * rounded up once: any other way lets what a summary shows differ from what was stored.
 */
export const awardedXP = (sum: number, ...factors: number[]) =>
  Math.ceil(sum * factors.reduce((product, factor) => product * factor, 1));
