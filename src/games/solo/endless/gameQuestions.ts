import type { Question } from '@contract/questions';
import { QuestionsService } from '@/content/clients/QuestionsService';
import type { GameSetup } from '@/navigation/routes';
import { makeAuthenticatedRequest } from '@/session/authenticatedRequest';
import { LocalCategoriesService } from '@/store/reading/LocalCategoriesService';
import { tellFailure } from '@/ui/feedback/tellFailure';

interface Wanted {
  difficulties: number[];
  excludedQuestions: number[];
}

const batchSize = 6;

async function categoriesOf({ category, categoryMode }: GameSetup): Promise<number[]> {
  if (typeof category === 'number') return [category];
  return categoryMode === 'favorites' ? LocalCategoriesService.getFavoriteCategories() : [];
}

/** Where a game without end gets its questions: from one category, the favourite ones or all, or from an event. */
export const questionsFor =
  (setup: GameSetup) =>
  async (wanted: Wanted): Promise<Question[]> => {
    const favoriteCategories = await categoriesOf(setup);
    const { questions } = await makeAuthenticatedRequest(
      () =>
        QuestionsService.getGeneralQuestions({
          ...wanted,
          favoriteCategories,
          limit: batchSize,
          eventId: setup.eventId,
        }),
      // Later ones are fetched ahead of time: the game goes on while there is no network.
      { suppressOverlay: wanted.excludedQuestions.length > 0 },
    ).catch((error: unknown) => {
      // Told in time, a lost connection need not end the game.
      tellFailure(error, 'errors.loadQuestionsError');
      throw error;
    });
    return questions;
  };
