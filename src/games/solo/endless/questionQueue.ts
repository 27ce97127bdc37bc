import type { Question } from '@contract/questions';
import { createObservable, type Observable } from '@/lib/observable';
import type { GameDifficulty } from '@/navigation/routes';
import type { Random } from '@/platform/random.types';
import { shuffleOptions } from '@/questions/rules/shuffle';
import { levelAfter } from './levels';

interface Wanted {
  difficulties: number[];
  excludedQuestions: number[];
}

export interface QueueParts {
  difficulty: GameDifficulty;
  /** Asks the backend for a batch; fails when none can be had. */
  fetch: (wanted: Wanted) => Promise<Question[]>;
  /** A question that comes soon shows this picture. Answers whether it is there. */
  prepare: (imageUrl: string) => Promise<boolean>;
  random: Random;
}

interface QueueState {
  /**
   * `loading` before the first question, `failed` when there is none to begin with, `waiting` for more after the last
   * one, `empty` when no more come.
   */
  status: 'loading' | 'failed' | 'asking' | 'waiting' | 'empty';
  question: Question | undefined;
  /** Counted from 1. A skipped question gives its number to the next. */
  number: number;
}

/** So many questions are still to come when more are asked for: nobody has to wait between two. */
const reserve = 2;

/** The questions of a game without end: they come in batches, each once, and grow harder with the right answers. */
export function createQuestionQueue({ difficulty, fetch, prepare, random }: QueueParts) {
  const start: QueueState = { status: 'loading', question: undefined, number: 1 };
  const state = createObservable<QueueState>(start);
  let seen = new Set<number>();
  let coming: Question[] = [];
  /** Questions whose pictures are still on their way. */
  const pictureless = new Set<number>();
  let rightAnswers = 0;
  let isDry = false;
  let filling: object | undefined;

  function show() {
    const question = coming.find(({ id }) => !pictureless.has(id));
    coming = coming.filter((other) => other !== question);
    if (question) state.set({ status: 'asking', question });
    else if (isDry && coming.length === 0)
      state.set({ status: state.get().status === 'loading' ? 'failed' : 'empty' });
    else state.set({ status: state.get().status === 'loading' ? 'loading' : 'waiting' });
    if (coming.length < reserve) void fill();
  }

  /** Until its picture is there, a question waits behind the others; without one nobody could answer it. */
  async function awaitPicture(id: number, imageUrl: string) {
    const game = seen;
    pictureless.add(id);
    const isThere = await prepare(imageUrl);
    pictureless.delete(id);
    if (game !== seen) return;
    if (!isThere) coming = coming.filter((question) => question.id !== id);
    if (state.get().status === 'waiting' || state.get().status === 'loading') show();
  }

  async function fill() {
    if (filling || isDry) return;
    const own = {};
    filling = own;
    // Who is asked these questions has answered those that are still open; the level counts on them.
    const open = state.get().status === 'asking' ? coming.length + 1 : 0;
    const level = levelAfter(difficulty, rightAnswers + open);
    const wanted = { difficulties: [level], excludedQuestions: [...seen] };
    const answer = await fetch(wanted).catch(() => undefined);
    if (filling !== own) return;
    filling = undefined;
    const fresh = answer?.filter(({ id }) => !seen.has(id)) ?? [];
    const isNeeded = state.get().status !== 'asking';
    // A failure counts only when somebody waits: until then there is time for another try.
    isDry = fresh.length === 0 && (isNeeded || answer !== undefined);
    for (const question of fresh) {
      seen.add(question.id);
      if (question.image_url) void awaitPicture(question.id, question.image_url);
    }
    coming.push(...fresh.map((question) => shuffleOptions(question, random)));
    if (isNeeded) show();
  }

  return {
    state: state as Observable<QueueState>,
    /** Begins, also anew after a failure. */
    start() {
      seen = new Set();
      coming = [];
      rightAnswers = 0;
      isDry = false;
      filling = undefined;
      state.set(start);
      void fill();
    },
    countRightAnswer() {
      rightAnswers += 1;
    },
    advance() {
      state.set({ number: state.get().number + 1 });
      show();
    },
    /** The next question takes the place of the one on screen. */
    skip: show,
    /** The game is over: what still comes is not waited for. */
    close() {
      filling = {};
      seen = new Set();
    },
  };
}
