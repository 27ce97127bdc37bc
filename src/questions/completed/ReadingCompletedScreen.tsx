import { type RouteProp, useRoute } from '@react-navigation/native';
import { useState } from 'react';
import { useArticleQuestions } from '@/content/useArticleQuestions';
import { t } from '@/i18n/i18n';
import { navigateRoot } from '@/navigation/rootNavigation';
import type { RootRoutes } from '@/navigation/routes';
import { useClosePage } from '@/navigation/useClosePage';
import { useLeaveGuard } from '@/navigation/useLeaveGuard';
import { random } from '@/platform/random';
import { showToast } from '@/ui/feedback/toast';
import { shuffleArray, shuffleOptions } from '../rules/shuffle';
import { Celebration } from './Celebration';
import { StreakAnimation } from './streak/StreakAnimation';

/** Between an article and its questions: the longer streak, if it is longer, and joy at the finished article. */
export function ReadingCompletedScreen() {
  const { params } = useRoute<RouteProp<RootRoutes, 'ReadingCompletedScreen'>>();
  const {
    bookId,
    bookTitle = '',
    numberOfQuestions = 0,
    articleXPContext,
    articleDailyDelta = 0,
    articleDailyProgress,
  } = params;
  const [hasStreakToShow, setHasStreakToShow] = useState(params.showStreakAnimation ?? false);
  const { loading, fetchQuestions, resetState } = useArticleQuestions();
  const close = useClosePage();
  // The back key does nothing here: whoever leaves is led on.
  const { exit } = useLeaveGuard(() => {});

  async function goToQuestions() {
    if (loading) return;
    const answer = await fetchQuestions(Number(bookId));
    if (!answer) return;
    if (answer.questions.length === 0 || !answer.article) {
      showToast('error', {
        title: t('errors.loadQuestionsError'),
        description: t('errors.loadQuestionsErrorDescription'),
      });
      return;
    }
    navigateRoot('QuestionScreen', {
      questions: shuffleArray(answer.questions, random).map((question) => shuffleOptions(question, random)),
      articleInfo: answer.article,
      questionType: 'articleQuestions',
      currentQuestionIndex: 0,
      articleXPContext,
      articleDailyDelta,
      articleDailyProgress,
    });
  }

  function leave() {
    // Questions that still come belong to nobody.
    resetState();
    if (articleXPContext === 'already_read') return exit(close);
    navigateRoot('QuestionSummaryScreen', {
      questionResults: [],
      showQuestions: false,
      showArticleXPParts: true,
      articleMissionDelta: articleDailyDelta,
      articleMissionProgress: articleDailyProgress,
      questionsMissionDelta: 0,
    });
  }

  if (hasStreakToShow) {
    return (
      <StreakAnimation
        fromStreak={params.streakBefore ?? 0}
        toStreak={params.streakAfter ?? 0}
        onAnimationComplete={() => setHasStreakToShow(false)}
      />
    );
  }
  return (
    <Celebration
      articleTitle={bookTitle}
      hasQuestions={numberOfQuestions > 0}
      isLoadingQuestions={loading}
      onGoToQuestions={goToQuestions}
      onExit={leave}
    />
  );
}
