import { LocalRatingService } from '@/engagement/rating/LocalRatingService';
import { articlePoints, awardedXP, computeStreakMultiplier } from '@/lib/xp';
import { missionPoints } from '@/store/progress/dailyMissions';
import { LocalDailyMissionsService } from '@/store/progress/LocalDailyMissionsService';
import { LocalExperienceService } from '@/store/progress/LocalExperienceService';
import { LocalStreakService } from '@/store/progress/LocalStreakService';
import { LocalArticlesService } from '@/store/reading/LocalArticlesService';
import type { Medium } from './media';

const mission = 'read_2_articles';
const streakWorthRating = 3;
const articlesWorthRating = 3;

const streakLength = async () => (await LocalStreakService.getCurrentStreak()).length;

async function recordRatingMoments(streak: number) {
  if (streak >= streakWorthRating) await LocalRatingService.recordTrigger('streak_3days');
  const articles = await LocalArticlesService.getReadArticlesCount();
  if (articles >= articlesWorthRating) await LocalRatingService.recordTrigger('articles_3read');
}

/**
 * What an article brings when it counts as read for the first time: the mark, the streak day, the mission and the XP.
 * After a failure `run` may be called again: it goes on with what is missing, so that nothing is stored twice.
 */
export function createCompletion(articleId: number, medium: Medium) {
  const gains = { streakBefore: 0, streakAfter: 0, articleDailyDelta: 0 };
  let hasCompletedMission = false;
  const done = new Set<string>();

  async function once(step: string, run: () => Promise<void>) {
    if (done.has(step)) return;
    await run();
    done.add(step);
  }

  /** A streak or a mission that can't be stored must not cost the user the article. */
  const onceIfPossible = (step: string, run: () => Promise<void>) => once(step, run).catch(() => {});

  return {
    gains,

    /** Answers whether the article is this visit's: it may have been finished on another page meanwhile. */
    async run(seconds: number): Promise<boolean> {
      if (!done.has('mark') && (await LocalArticlesService.isArticleRead(articleId))) return false;
      const isText = medium === 'text';
      await once('mark', () =>
        LocalArticlesService.markArticleAsRead(articleId, isText ? seconds : 0, isText ? 0 : seconds, isText),
      );
      await onceIfPossible('streak', async () => {
        gains.streakBefore = await streakLength();
        await LocalStreakService.markToday();
        gains.streakAfter = await streakLength();
      });
      await onceIfPossible('mission', async () => {
        const before = await LocalDailyMissionsService.getMission(mission);
        const after = await LocalDailyMissionsService.markArticleReadToday(articleId);
        gains.articleDailyDelta = Math.max(0, after.progress - before.progress);
        hasCompletedMission = after.completed && !before.completed;
      });
      await once('XP', async () => {
        const points = articlePoints + (hasCompletedMission ? missionPoints(mission) : 0);
        const multiplier = computeStreakMultiplier(await streakLength());
        await LocalExperienceService.addExperience(awardedXP(points, multiplier));
      });
      await recordRatingMoments(gains.streakAfter);
      return true;
    },
  };
}
