import { awardedXP, computeStreakMultiplier } from '@/lib/xp';
import type { GameDifficulty, QuestionResult } from '@/navigation/routes';
import { type GameXPMode, gameLevelOf, gameXPOf } from '@/questions/rules/xp';
import { LocalDailyMissionsService } from '@/store/progress/LocalDailyMissionsService';
import { LocalExperienceService } from '@/store/progress/LocalExperienceService';
import { LocalStreakService } from '@/store/progress/LocalStreakService';

const missionBonus = 40;
export const difficultyFactors: Record<GameDifficulty, number> = { easy: 1, medium: 1.5, hard: 2 };

export interface PlayedGame {
  /** Under which the daily mission counts this game, once. */
  gameId: string;
  /** Played to its end, not left. */
  isFinished: boolean;
  results: readonly QuestionResult[];
  mode: GameXPMode;
  /** Earned beside the answers: floors, runs, points, a victory. */
  extraXP?: number;
  useMultiplier?: boolean;
  difficulty?: GameDifficulty;
  eventId?: number;
}

/** Prizes for a game without end: one for twenty answers, and another for forty. */
export const prizesForAnswers = (count: number) => Math.min(2, Math.floor(count / 20));

const answersXP = ({ results, mode }: PlayedGame) =>
  results.reduce(
    (sum, { isCorrect, difficulty }) => sum + (isCorrect ? gameXPOf(gameLevelOf(difficulty), mode) : 0),
    0,
  );

/** Counts the game for the daily mission. Answers the XP for completing it, and whether the mission moved. */
async function countForMission({ gameId, isFinished, results }: PlayedGame) {
  const nothing = { bonus: 0, dailyPlayDelta: 0 };
  if (!isFinished || results.length === 0) return nothing;
  try {
    if ((await LocalDailyMissionsService.getMission('play_1_game')).completed) return nothing;
  } catch {
    return nothing;
  }
  const isMarked = await LocalDailyMissionsService.markGamePlayedToday(gameId).then(
    () => true,
    () => false,
  );
  return { bonus: missionBonus, dailyPlayDelta: isMarked ? 1 : 0 };
}

const streakFactor = async () => {
  const { length } = await LocalStreakService.getCurrentStreak();
  return computeStreakMultiplier(length);
};

/** Stores what a game earned; a failed store costs the XP, never the way to the summary. Answers the mission's step. */
export async function awardGameXP(game: PlayedGame): Promise<number> {
  const { bonus, dailyPlayDelta } = await countForMission(game);
  const xp = awardedXP(
    answersXP(game) + bonus + (game.extraXP ?? 0),
    await streakFactor().catch(() => 1),
    game.useMultiplier ? 2 : 1,
    game.difficulty ? difficultyFactors[game.difficulty] : 1,
  );
  if (xp === 0) return dailyPlayDelta;
  try {
    await LocalExperienceService.addExperience(xp);
    if (game.eventId !== undefined) await LocalExperienceService.addEventExperience(game.eventId, xp);
  } catch (error) {
    console.error('[games] Storing the XP failed:', error);
  }
  return dailyPlayDelta;
}
