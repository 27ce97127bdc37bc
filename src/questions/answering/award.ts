import { awardedXP, computeStreakMultiplier } from '@/lib/xp';
import { missionPoints } from '@/store/progress/dailyMissions';
import { LocalDailyMissionsService } from '@/store/progress/LocalDailyMissionsService';
import { LocalExperienceService } from '@/store/progress/LocalExperienceService';
import { LocalStreakService } from '@/store/progress/LocalStreakService';
import { LocalArticlesService } from '@/store/reading/LocalArticlesService';
import type { QuestionResult } from '../rules/answers';
import { extractStreakDays, sumXP } from '../rules/xp';

const mission = 'correct_5_questions';
interface Advance {
  /** By how much the answers brought the day's mission forward. */
  delta: number;
  /** Where that left it. */
  progress?: number;
}

const noProgress = { delta: 0, bonus: 0, progress: undefined };

async function advanceMission(rightAnswers: number) {
  if (rightAnswers === 0) return noProgress;
  const before = await LocalDailyMissionsService.getMission(mission);
  const after = await LocalDailyMissionsService.markQuestionsCorrectToday(rightAnswers);
  return {
    delta: Math.max(0, after.progress - before.progress),
    progress: after.progress,
    bonus: after.completed && !before.completed ? missionPoints(mission) : 0,
  };
}

/**
 * Stores what the answers to an article's questions earned, and answers what they did for the day's mission. Fails when the XP could not be stored.
 */
export async function awardAnswers(articleId: number, results: readonly QuestionResult[]): Promise<Advance> {
  // A mission that can't be stored must not cost the user the answers.
  const { delta, bonus, progress } = await advanceMission(
    results.filter(({ isCorrect }) => isCorrect).length,
  ).catch(() => noProgress);
  const streakDays = extractStreakDays(await LocalStreakService.getCurrentStreak());
  const xp = awardedXP(sumXP(results) + bonus, computeStreakMultiplier(streakDays));
  if (xp > 0) await LocalExperienceService.addExperience(xp);
  // Not before: who is told to try again must be able to.
  await LocalArticlesService.setQuestionsAnswered(articleId, true).catch(() => {});
  return { delta, progress };
}
