import { LocalRatingService } from '@/engagement/rating/LocalRatingService';
import { type DayKey, getLocalDayKey } from '@/lib/dayKey';
import { articlePoints, awardedXP, computeStreakMultiplier } from '@/lib/xp';
import { wipeCount } from '@/session/wipeDevice';
import { createListDocument } from '@/store/documents/document';
import { upsert } from '@/store/documents/entries';
import { type DailyMission, missionPoints } from '@/store/progress/dailyMissions';
import { LocalDailyMissionsService } from '@/store/progress/LocalDailyMissionsService';
import { LocalExperienceService } from '@/store/progress/LocalExperienceService';
import { LocalStreakService } from '@/store/progress/LocalStreakService';
import { currentStreak } from '@/store/progress/streak';
import { LocalArticlesService } from '@/store/reading/LocalArticlesService';
import type { Medium } from './media';

const mission = 'read_2_articles';
const streakWorthRating = 3;
const articlesWorthRating = 3;

/** An article that counts as read, until all that it brings is stored. */
interface OwedCompletion {
  id: number;
  medium: Medium;
  seconds: number;
  /** On which the user finished it, whenever the rest is stored. */
  day: DayKey;
  /** Absent when it could not be read. */
  missionBefore?: DailyMission;
}

const owed = createListDocument<OwedCompletion>('@owed_completions', 'articles', {
  loadError: 'Error loading owed completions:',
  saveError: 'Error saving owed completions:',
});

/** For a copy of somebody's data that takes the place of all that was here. */
export const noOwedCompletions = () => owed.asStored([]);

const streakOn = async (day: DayKey) => currentStreak(await LocalStreakService.getMarkedDays(), day).length;

/** A streak or a mission that can't be stored must not cost the user the article. */
const ifPossible = <Result>(step: Promise<Result>) => step.catch(() => undefined);

async function recordRatingMoments(streak: number) {
  if (streak >= streakWorthRating) await LocalRatingService.recordTrigger('streak_3days');
  const articles = await LocalArticlesService.getReadArticlesCount();
  if (articles >= articlesWorthRating) await LocalRatingService.recordTrigger('articles_3read');
}

/** What was counted on a day that has passed is gone, but its mission was completed all the same. */
async function countTowardsMission({ id, day, missionBefore }: OwedCompletion) {
  if (day === getLocalDayKey()) return LocalDailyMissionsService.markArticleReadToday(id);
  if (!missionBefore) return undefined;
  const progress = Math.min(missionBefore.progress + 1, missionBefore.target);
  return { ...missionBefore, progress, completed: progress === missionBefore.target };
}

/**
 * Stores the mark, the streak day, the mission and the XP. Each step leaves alone what is stored already, so it may be
 * called again after a failure, and after an end of the app.
 */
async function settle(completion: OwedCompletion, wipesBefore: number) {
  const { id, medium, seconds, day, missionBefore } = completion;
  function mustBeOwn() {
    if (wipeCount() !== wipesBefore) throw new Error('The device was wiped for its next user.');
  }
  const isText = medium === 'text';
  const isMarked = await LocalArticlesService.isArticleRead(id);
  mustBeOwn();
  if (!isMarked)
    await LocalArticlesService.markArticleAsRead(id, isText ? seconds : 0, isText ? 0 : seconds, isText);
  mustBeOwn();
  await ifPossible(LocalStreakService.markDay(day));
  mustBeOwn();
  const missionAfter = await ifPossible(countTowardsMission(completion));
  const hasCompletedMission = missionAfter?.completed && missionBefore?.completed === false;
  const points = articlePoints + (hasCompletedMission ? missionPoints(mission) : 0);
  const streakAfter = await streakOn(day);
  mustBeOwn();
  const award = `article ${id}, ${day}`;
  await LocalExperienceService.addExperienceOnce(
    award,
    awardedXP(points, computeStreakMultiplier(streakAfter)),
  );
  mustBeOwn();
  await ifPossible(owed.change((entries) => entries.filter((entry) => entry.id !== id)));
  mustBeOwn();
  await recordRatingMoments(streakAfter);
  const articleDailyDelta =
    missionAfter && missionBefore ? Math.max(0, missionAfter.progress - missionBefore.progress) : 0;
  return { streakAfter, articleDailyDelta, articleDailyProgress: missionAfter?.progress };
}

interface Gains {
  streakBefore: number;
  streakAfter: number;
  articleDailyDelta: number;
  articleDailyProgress?: number;
}

/** What an article brings when it counts as read for the first time. After a failure `run` may be called again. */
export function createCompletion(articleId: number, medium: Medium) {
  const wipesBefore = wipeCount();
  const gains: Gains = { streakBefore: 0, streakAfter: 0, articleDailyDelta: 0 };
  let begun: Pick<OwedCompletion, 'day' | 'missionBefore'> | undefined;

  return {
    gains,

    /** Answers whether the article is this visit's: it may have been finished on another page meanwhile. */
    async run(seconds: number): Promise<boolean> {
      if (!begun) {
        if (await LocalArticlesService.isArticleRead(articleId)) return false;
        const day = getLocalDayKey();
        gains.streakBefore = await streakOn(day);
        begun = { day, missionBefore: await ifPossible(LocalDailyMissionsService.getMission(mission)) };
      }
      const completion = { ...begun, id: articleId, medium, seconds };
      if (wipeCount() === wipesBefore)
        await ifPossible(owed.change((entries) => upsert(entries, [completion], 'id')));
      Object.assign(gains, await settle(completion, wipesBefore));
      return true;
    },
  };
}

/** Stores what is missing of the articles during whose completion the app has ended. */
export async function finishOwedCompletions(): Promise<void> {
  const wipesBefore = wipeCount();
  for (const completion of await owed.read()) {
    await settle(completion, wipesBefore).catch((error) => console.warn('[completion] Still owed:', error));
  }
}
