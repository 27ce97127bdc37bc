import { t } from '@/i18n/i18n';
import { clampNonNegativeInt } from '@/lib/numbers';
import { awardedXP } from '@/lib/xp';
import type { GameDifficulty, GameResult } from '@/navigation/routes';
import { factorsOf, type MultiplierRow, streakRow } from '@/questions/summary/multipliers';
import { gameLines, totalOf, type XPLine } from '@/questions/summary/xpLines';
import { type DailyMission, missionPoints } from '@/store/progress/dailyMissions';
import type { LocalShowcaseItem } from '@/store/rewards/LocalShowcasesService';
import type { PowerupKind } from '@/store/rewards/powerupCounts';
import { AppColors } from '@/ui/look/palette';
import { difficultyFactors } from '../kit/gameAward';

/** Each prize has a step of its own. */
export type PrizeStep = `PRIZE_REWARD_${number}`;
export type GameSummaryStep =
  PrizeStep | 'POWERUP_REWARD' | 'DAILY_PLAY' | 'QUESTIONS_XP' | 'FINAL_XP' | 'FEEDBACK';

/** What the user has won, stored already. */
export interface Won {
  prizes: LocalShowcaseItem[];
  powerUp?: PowerupKind;
}

export interface Earned {
  mission: { from: number; to: number; total: number };
  lines: XPLine[];
  multipliers: MultiplierRow[];
  baseXP: number;
  finalXP: number;
}

const floorsForPowerUp = 10;

export const prizeCount = ({ numPrices }: GameResult) => clampNonNegativeInt(numPrices);

export const earnsPowerUp = ({ floorsCleared = 0 }: GameResult) => floorsCleared >= floorsForPowerUp;

const difficultyLooks = {
  easy: { name: 'difficulty.easy', color: '#4CAF50' },
  medium: { name: 'difficulty.medium', color: '#FF9800' },
  hard: { name: 'difficulty.hard', color: '#F44336' },
} as const;

function difficultyRow(difficulty: GameDifficulty): MultiplierRow {
  const { name, color } = difficultyLooks[difficulty];
  return {
    label: `${t('difficulty.title')}: ${t(name)}`,
    factor: difficultyFactors[difficulty],
    color,
    enabled: true,
    icon: 'DIFFICULTY',
  };
}

const doubleRow = (): MultiplierRow => ({
  label: t('multipliers.double'),
  factor: 2,
  color: AppColors.doubleBackground,
  enabled: true,
  icon: 'DOUBLE',
});

/** What a game earned, by the same rules by which it was stored. */
export function deriveEarned(
  result: GameResult,
  { progress, target }: Pick<DailyMission, 'progress' | 'target'>,
  streakDays: number,
): Earned {
  const { questionResults = [], floorsCleared, dailyPlayDelta = 0, difficulty, useMultiplier } = result;
  const lines = gameLines(questionResults, {
    ...result,
    mode: floorsCleared === undefined ? 'game' : 'tower',
  });
  const multipliers = [
    ...(difficulty ? [difficultyRow(difficulty)] : []),
    streakRow(streakDays),
    ...(useMultiplier ? [doubleRow()] : []),
  ];
  const baseXP = totalOf(lines) + (dailyPlayDelta > 0 ? missionPoints('play_1_game') : 0);
  return {
    mission: { from: Math.max(0, progress - dailyPlayDelta), to: progress, total: target },
    lines,
    multipliers,
    baseXP,
    finalXP: awardedXP(baseXP, ...factorsOf(multipliers)),
  };
}

/** The steps that apply, in their order. */
export function stepsOf(
  { dailyPlayDelta = 0, questionResults = [] }: GameResult,
  { prizes, powerUp }: Won,
  { finalXP }: Pick<Earned, 'finalXP'>,
): GameSummaryStep[] {
  const applies: [GameSummaryStep, boolean][] = [
    ['POWERUP_REWARD', powerUp !== undefined],
    ['DAILY_PLAY', dailyPlayDelta > 0],
    ['QUESTIONS_XP', questionResults.some(({ isCorrect }) => isCorrect)],
    ['FINAL_XP', finalXP > 0],
    ['FEEDBACK', true],
  ];
  return [
    ...prizes.map((_, place): PrizeStep => `PRIZE_REWARD_${place}`),
    ...applies.filter(([, isPart]) => isPart).map(([step]) => step),
  ];
}
