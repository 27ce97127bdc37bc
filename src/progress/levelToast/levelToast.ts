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

function placeIn(levelId: number, total: number): LevelPlace {
  const level = historicalLevels[levelId - 1] as LevelDefinition;
  // Above the last level lies half as much again.
  const end = historicalLevels[levelId]?.minimumXP ?? level.minimumXP * 1.5;
  const span = end - level.minimumXP;
  const xp = total - level.minimumXP;
  return { level, span, xp, share: clamp(xp / span, 0, 1) };
}

export interface LevelGain {
  from: LevelPlace;
  /** In the same level, unless the gain has led to another one. */
  to: LevelPlace;
  isLevelUp: boolean;
}

/** How the XP just gained have moved the total, which holds them already. */
export function levelGain(total: number, gained: number): LevelGain {
  const before = Math.max(0, total - gained);
  const [start, end] = [getLevelForXP(before), getLevelForXP(total)];
  return { from: placeIn(start, before), to: placeIn(end, total), isLevelUp: end > start };
}
