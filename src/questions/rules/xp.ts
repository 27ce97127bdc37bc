import { finiteOrZero } from '@/lib/numbers';
import type { QuestionResult } from './answers';

const lowest = 10;

/** What a right answer earns, by the question's difficulty from 1 to 5. */
export function calculateExperience(difficulty: number, isCorrect: boolean): number {
  if (!isCorrect) return 0;
  return Number.isInteger(difficulty) && difficulty >= 1 && difficulty <= 5 ? difficulty * lowest : lowest;
}

export const sumXP = (results: readonly QuestionResult[]): number =>
  results.reduce((sum, { difficulty, isCorrect }) => sum + calculateExperience(difficulty, isCorrect), 0);

/** The days of a streak, whichever form it comes in: a record, a list of days or a number. */
export function extractStreakDays(value: unknown): number {
  if (Array.isArray(value)) return value.length;
  if (typeof value === 'object' && value !== null && 'length' in value) return finiteOrZero(value.length);
  return finiteOrZero(Number(value));
}
