import type { Question } from '@contract/questions';
import { clamp } from '@/lib/numbers';
import type { GameDifficulty } from '@/navigation/routes';
import { gameLevelOf } from '@/questions/rules/xp';
import { highestScore, roundCount } from '../match/matchRules';

/** How hard the question of each round should be. */
export const DUEL_DIFFICULTY_PATTERNS: Record<GameDifficulty, number[]> = {
  easy: [1, 1, 2, 2, 2, 3, 3],
  medium: [2, 2, 3, 3, 3, 4, 4],
  hard: [3, 3, 3, 4, 4, 5, 5],
};

/** One question for each round, as near to the pattern as those at hand allow; fewer when there are not enough. */
export function pickRoundQuestions(questions: readonly Question[], pattern: readonly number[]): Question[] {
  const left = [...questions];
  return pattern.flatMap((level) => {
    const fitting = left.findIndex(({ difficulty }) => gameLevelOf(difficulty) === level);
    return left.splice(Math.max(0, fitting), 1);
  });
}

/** What a right answer is worth: ten points in its first second, one in its tenth, and twice that in the last round. */
export function pointsFor(afterMs: number, roundNumber: number): number {
  const points = 10 - Math.floor(clamp(afterMs / 1000, 0, 9.999));
  return roundNumber === roundCount ? 2 * points : points;
}

export const addPoints = (score: number, points: number) => Math.min(highestScore, score + points);
