import type { Question } from '@contract/questions';
import { upsert } from '@/store/documents/entries';

export interface QuestionResult {
  id: number;
  difficulty: number;
  isCorrect: boolean;
}

/** A question as it was asked and answered, for looking at it again. */
export interface QuestionHistoryEntry {
  id: number;
  title: string;
  options: string[];
  correctOptionIndex: number;
  difficulty: number;
  image?: string;
  /** Absent when the user picked none. */
  userSelectedOption?: number;
  isCorrect: boolean;
}

/** At most one result per question: a later one goes to the end. */
export const upsertResult = (results: readonly QuestionResult[], entry: QuestionResult): QuestionResult[] => [
  ...results.filter(({ id }) => id !== entry.id),
  entry,
];

/** At most one entry per question: a later one takes the place of the earlier. */
export function upsertHistory(
  history: readonly QuestionHistoryEntry[],
  question: Question,
  isCorrect: boolean,
  picked?: number,
): QuestionHistoryEntry[] {
  const entry: QuestionHistoryEntry = {
    id: question.id,
    title: question.title,
    options: [...question.options],
    correctOptionIndex: question.correctOption,
    difficulty: question.difficulty,
    ...(question.image_url && { image: question.image_url }),
    ...(picked !== undefined && { userSelectedOption: picked }),
    isCorrect,
  };
  return upsert(history, [entry], 'id');
}
