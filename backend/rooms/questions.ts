import { answersFor } from '../catalogue/answers';
import type { CatalogueOptions } from '../catalogue/articleRoutes';
import { chooseQuestions } from '../catalogue/questions';
import type { Question } from '../contract/questions';
import type { NewRoom } from '../contract/rooms';

const levels: Record<NewRoom['difficulty'], number[]> = {
  easy: [1, 1, 2, 2, 2, 3, 3],
  medium: [1, 2, 3, 3, 3, 4, 4],
  hard: [2, 3, 3, 4, 4, 5, 5],
};

/** Seven for a match, as the host wants them. */
export function questionsForRoom(
  { catalogue, hasVoice }: CatalogueOptions,
  request: { host: string },
  { language, difficulty, idCategory, favoriteCategories: favorites }: NewRoom,
): Question[] {
  const wanted = { language, difficultyPattern: levels[difficulty], limit: levels[difficulty].length };
  const favoriteCategories = idCategory === undefined ? favorites : [idCategory];
  const chosen = chooseQuestions(catalogue, { ...wanted, favoriteCategories, priorize: 'category' });
  // A match needs all of them, also where a category has too few.
  const others = chooseQuestions(catalogue, { ...wanted, excludedQuestions: chosen.map(({ id }) => id) });
  return [...chosen, ...others].slice(0, wanted.limit).map(answersFor(hasVoice)(request, language).question);
}
