/** Stands in sums for what may be no number: stored, it would turn the whole sum into null. */
export const finiteOrZero = (value: unknown): number =>
  typeof value === 'number' && Number.isFinite(value) ? value : 0;

export const clamp = (value: number, lowest: number, highest: number) =>
  Math.min(highest, Math.max(lowest, value));

/** What a number, or the digits at the start of a text, mean as a count. */
export const clampNonNegativeInt = (value: unknown): number =>
  Math.max(0, Math.trunc(finiteOrZero(typeof value === 'string' ? Number.parseInt(value, 10) : value)));
