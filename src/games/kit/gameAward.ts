import type { GameResult } from '@/navigation/routes';
import { LocalDailyMissionsService } from '@/store/progress/LocalDailyMissionsService';
import { LocalExperienceService } from '@/store/progress/LocalExperienceService';
import { LocalStreakService } from '@/store/progress/LocalStreakService';
import { LocalPowerupService } from '@/store/rewards/LocalPowerupService';
import { earnedXP } from './gameXP';

export interface PlayedGame {
  /** Under which the daily mission counts this game, once. */
  gameId: string;
  /** Played to its end, not left. */
  isFinished: boolean;
  eventId?: number;
}

export interface GameAward {
  /** What the game earned. */
  xp: number;
  isStored: boolean;
  /** What the summary is to show: nothing that could not be stored. */
  result: GameResult;
}

/** Prizes for a game without end: one for twenty answers, and another for forty. */
export const prizesForAnswers = (count: number) => Math.min(2, Math.floor(count / 20));

/** Counts the game for the daily mission. Answers by how much that moved it. */
async function countForMission({ gameId, isFinished }: PlayedGame, result: GameResult) {
  const { questionResults = [], isMissionPaid, dailyPlayDelta = 0 } = result;
  if (isMissionPaid) return dailyPlayDelta;
  if (!isFinished || questionResults.length === 0) return 0;
  try {
    if ((await LocalDailyMissionsService.getMission('play_1_game')).completed) return 0;
  } catch {
    return 0;
  }
  // A mark that can't be stored doesn't cost the user its XP.
  await LocalDailyMissionsService.markGamePlayedToday(gameId).catch(() => {});
  return 1;
}

const streakDays = () =>
  LocalStreakService.getCurrentStreak().then(
    ({ length }) => length,
    () => 0,
  );

function createAward(given: GameResult, game: PlayedGame) {
  const stored = new Set<string>();
  let counted: (GameResult & { streakDays: number }) | undefined;

  async function once(what: string, store: () => Promise<unknown>) {
    if (stored.has(what)) return;
    await store();
    stored.add(what);
  }

  return async (): Promise<GameAward> => {
    counted ??= {
      ...given,
      dailyPlayDelta: await countForMission(game, given),
      streakDays: await streakDays(),
    };
    const { finalXP } = earnedXP(counted, counted.streakDays);
    const { eventId } = game;
    try {
      // Without a connection, say: what was to be doubled never came.
      if (given.useMultiplier && finalXP === 0 && !given.questionResults?.length) {
        await once('double', () => LocalPowerupService.add('double', 1));
      }
      if (finalXP > 0) await once('XP', () => LocalExperienceService.addExperience(finalXP));
      if (finalXP > 0 && eventId !== undefined) {
        await once('event', () => LocalExperienceService.addEventExperience(eventId, finalXP));
      }
    } catch (error) {
      console.error('[games] Storing the XP failed:', error);
    }
    const isStored = finalXP === 0 || stored.has('XP');
    const { mode, questions, numPrices } = given;
    return { xp: finalXP, isStored, result: isStored ? counted : { mode, questions, numPrices } };
  };
}

const awards = new WeakMap<GameResult, () => Promise<GameAward>>();

/**
 * Stores what a game earned: once for each result, however often and by whomever it is asked. What could not be stored
 * is tried again with the next call.
 */
export function awardGameXP(result: GameResult, game: PlayedGame): Promise<GameAward> {
  let award = awards.get(result);
  if (!award) {
    const store = createAward(result, game);
    let running: Promise<GameAward> | undefined;
    award = () => {
      running ??= store().finally(() => {
        running = undefined;
      });
      return running;
    };
    awards.set(result, award);
  }
  return award();
}
