import { clamp } from '@/lib/numbers';
import { getLevelForXP, historicalLevels, type LevelDefinition } from '@/store/progress/levels';

/** Where a total stands inside of a level. */
export interface LevelPlace {
  level: LevelDefinition;
  /** How many XP the level spans. */
  span: number;
  xp: number;
  /** From 0 to 1. */
  share: number;
}

function placeIn(levelId: number, total: number, spanOfLast: number): LevelPlace {
  const level = historicalLevels[levelId - 1] as LevelDefinition;
  const next = historicalLevels[levelId];
  const span = next ? next.minimumXP - level.minimumXP : spanOfLast;
  const xp = total - level.minimumXP;
  return { level, span, xp, share: clamp(xp / span, 0, 1) };
}

export interface LevelGain {
  from: LevelPlace;
  /** In the same level, unless the gain has led to another one. */
  to: LevelPlace;
  isLevelUp: boolean;
}

/**
 * How the XP just gained have moved the total, which holds them already. Nothing comes after the last level, so whoever
 * shows it says how far its bar reaches.
 */
export function levelGain(total: number, gained: number, spanOfLast: number): LevelGain {
  const before = Math.max(0, total - gained);
  const [start, end] = [getLevelForXP(before), getLevelForXP(total)];
  return {
    from: placeIn(start, before, spanOfLast),
    to: placeIn(end, total, spanOfLast),
    isLevelUp: end > start,
  };
}
