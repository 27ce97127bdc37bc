import { clampNonNegativeInt } from '@/lib/numbers';

/** The kinds in the order in which the app lists them. */
export const powerupKinds = ['hint', 'freeze', 'double', 'skip', 'shield'] as const;

export type PowerupKind = (typeof powerupKinds)[number];
export type PowerupCounts = Record<PowerupKind, number>;

/** Makes a count of each kind: `countOf` may answer anything, also nothing. */
export const countsBy = (countOf: (kind: PowerupKind) => unknown) =>
  Object.fromEntries(powerupKinds.map((kind) => [kind, clampNonNegativeInt(countOf(kind))])) as PowerupCounts;

export const normalizeCounts = (counts: Record<string, unknown>) => countsBy((kind) => counts[kind]);
