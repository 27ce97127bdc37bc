import type { Question } from '@contract/questions';
import { createObservable, type Observable } from '@/lib/observable';
import { createTimers } from '@/lib/timers';
import type { QuestionHistoryEntry, QuestionResult } from '@/navigation/routes';
import { createQuestionRound, leavingMs, type QuestionMoment } from '@/questions/asking/questionRound';
import { upsertHistory } from '@/questions/rules/answers';
import { createQuestionQueue, type QueueParts } from '../kit/questionQueue';

export interface ZenResult {
  /** Played to the last life or the last question, not left. */
  isFinished: boolean;
  results: QuestionResult[];
  history: QuestionHistoryEntry[];
  /** One for each run of right answers that was celebrated. */
  streakBonusXP: number;
}

interface ZenParts extends QueueParts {
  onMoment: (moment: QuestionMoment) => void;
  /** So many right answers in a row are worth a celebration. */
  onStreak: (length: number) => void;
  /** Once, whatever comes together. */
  onEnd: (result: ZenResult) => void;
}

interface ZenState {
  lives: number;
  /** The question is on its way out. */
  isLeaving: boolean;
}

export const allLives = 5;

/** After the outcome has been seen. */
const celebrationDelay = 500;

const isMilestone = (length: number) => length === 3 || (length > 0 && length % 5 === 0);

/** Questions without a clock, until five lives are lost or no question is left. */
export function createZenGame({ onMoment, onStreak, onEnd, ...questions }: ZenParts) {
  const state = createObservable<ZenState>({ lives: allLives, isLeaving: false });
  const timers = createTimers();
  const queue = createQuestionQueue(questions);
  const results: QuestionResult[] = [];
  let history: QuestionHistoryEntry[] = [];
  let streak = 0;
  let streakBonusXP = 0;
  let asked: Question | undefined;
  let hasEnded = false;

  const round = createQuestionRound({
    random: questions.random,
    onMoment(moment) {
      onMoment(moment);
      if (moment === 'right') timers.after(celebrationDelay, celebrate);
    },
    onAnswer(question, isCorrect, picked) {
      // To give up adds nothing to the wrong pick before it.
      if (picked === undefined) return;
      results.push({ id: question.id, difficulty: question.difficulty, isCorrect });
      history = upsertHistory(history, question, isCorrect, picked);
      if (!isCorrect) return;
      queue.countRightAnswer();
      streak += 1;
    },
    onOver() {
      if (state.get().lives === 0) end(true);
      else {
        state.set({ isLeaving: true });
        timers.after(leavingMs, queue.advance);
      }
    },
  });

  queue.state.subscribe(() => {
    const { status, question } = queue.state.get();
    if (status === 'empty') end(true);
    if (status !== 'asking' || !question || question === asked) return;
    asked = question;
    state.set({ isLeaving: false });
    round.ask(question);
  });

  function celebrate() {
    if (!isMilestone(streak)) return;
    streakBonusXP += 1;
    onStreak(streak);
  }

  function stop() {
    timers.clear();
    round.stop();
    queue.close();
  }

  function end(isFinished: boolean) {
    if (hasEnded) return;
    hasEnded = true;
    stop();
    state.set({ isLeaving: true });
    onEnd({ isFinished, results, history, streakBonusXP });
  }

  return {
    state: state as Observable<ZenState>,
    questions: queue.state,
    round,
    start: queue.start,
    stop,

    /** On without a shield: it costs a life. */
    giveUp() {
      if (round.state.get().phase !== 'failed') return;
      state.set({ lives: state.get().lives - 1 });
      streak = 0;
      round.giveUp();
    },

    /** Answers what a skip will do once it takes effect, or nothing when the question is over. */
    prepareSkip(): (() => void) | undefined {
      const { phase } = round.state.get();
      if (hasEnded || (phase !== 'answering' && phase !== 'picked')) return undefined;
      // What a pick would still have led to concerns nobody any more.
      round.stop();
      return () => {
        if (!hasEnded) queue.skip();
      };
    },

    /** With the last life gone the game is lost, not left. */
    leave: () => end(state.get().lives === 0),
  };
}
