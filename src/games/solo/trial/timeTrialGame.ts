import { createObservable, type Observable } from '@/lib/observable';
import { createTimers } from '@/lib/timers';
import type { Cancel } from '@/platform/clock';
import type { Pace } from '@/questions/asking/pace';
import type { PowerUpEffect } from '@/questions/powerups/usePowerUps';
import type { PowerupKind } from '@/store/rewards/powerupCounts';
import { createEndlessGame, type EndlessParts } from '../endless/endlessGame';

interface TimeState {
  /** Whole seconds. */
  timeLeft: number;
  /** Seconds that an answer has just won or lost. */
  change: number | undefined;
}

export const hurriedPace: Pace = {
  entering: { question: 80, options: 260, foot: 420 },
  judged: 900,
  right: 2600,
  wrong: 3600,
  leaving: 260,
};

const fullTime = 20;
/** What an answer does to the time, and how long after the pick. */
const changes = { right: { seconds: 5, after: 900 }, wrong: { seconds: -3, after: 2100 } };

/** Questions for as long as the time lasts: right answers win some, wrong ones lose some. */
export function createTimeTrialGame(parts: Omit<EndlessParts, 'pace' | 'isFinal' | 'onPick'>) {
  const time = createObservable<TimeState>({ timeLeft: fullTime, change: undefined });
  const timers = createTimers();
  let halt: Cancel | undefined;
  let lastTick = 0;

  const game = createEndlessGame({
    ...parts,
    pace: hurriedPace,
    isFinal: true,
    onPick(isCorrect) {
      const { seconds, after } = isCorrect ? changes.right : changes.wrong;
      timers.after(after, () => {
        time.set({ change: seconds });
        addTime(seconds);
      });
    },
    onEnd(result) {
      stopClock();
      parts.onEnd(result);
    },
  });
  const { round, questions } = game;

  function addTime(seconds: number) {
    time.set({ timeLeft: Math.max(0, time.get().timeLeft + seconds) });
  }

  const isOpen = () => round.state.get().phase === 'answering';
  const isAsking = () =>
    questions.get().status === 'asking' && (isOpen() || round.state.get().phase === 'reading');

  /** Time runs only while a question waits for its answer, and begins with a full second each time. */
  function runOrHalt() {
    if (isAsking() === (halt !== undefined)) return;
    halt?.();
    lastTick = Date.now();
    halt = halt ? undefined : timers.every(1000, tick);
  }
  round.state.subscribe(runOrHalt);
  questions.subscribe(runOrHalt);

  // A wrong answer can leave no time at all: the next question still has the second until this comes.
  function tick() {
    // Also those during which the app was away: nobody looks an answer up for free.
    const now = Date.now();
    addTime(-Math.max(1, Math.round((now - lastTick) / 1000)));
    lastTick = now;
    if (time.get().timeLeft === 0) round.endTime();
  }

  function stopClock() {
    timers.clear();
    halt = undefined;
  }

  return {
    ...game,
    time: time as Observable<TimeState>,

    stop() {
      stopClock();
      game.stop();
    },

    endChange: () => time.set({ change: undefined }),

    /** A shield brings as much time as a new game has, for the same question. */
    tryAgain() {
      if (round.state.get().phase !== 'failed') return;
      time.set({ timeLeft: fullTime });
      round.tryAgain();
    },

    giveUp() {
      if (round.state.get().phase === 'failed') game.end(true);
    },

    leave: () => game.end(false),

    /** Once an answer is chosen nothing helps any more. A hint doesn't wait for its burst. */
    prepareHelp(kind: PowerupKind): PowerUpEffect | undefined {
      if (!isAsking() || !isOpen()) return undefined;
      const takeEffect = game.prepareHelp(kind);
      if (kind === 'skip' || !takeEffect) return takeEffect;
      takeEffect();
      return () => {};
    },
  };
}
