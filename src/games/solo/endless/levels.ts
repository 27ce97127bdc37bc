import type { GameDifficulty } from '@/navigation/routes';

/** After how many right answers each of the five levels begins. */
const stairs: Record<GameDifficulty, readonly number[]> = {
  easy: [0, 6, 10, 15, 20],
  medium: [0, 0, 5, 10, 15],
  hard: [0, 0, 0, 5, 10],
};

/** The level of the questions to ask for: it rises with the right answers, and falls with none. */
export const levelAfter = (difficulty: GameDifficulty, rightAnswers: number): number =>
  stairs[difficulty].filter((from) => rightAnswers >= from).length;
