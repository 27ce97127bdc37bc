import { createTimeLeft } from '@/lib/timeLeft';
import { after, type Cancel } from '@/platform/clock';

interface ClockParts {
  /** How long before the end they begin, in ms. */
  lastSeconds?: number;
  /** True when the last seconds begin, false when they end in any way. */
  onLastSeconds: (areRunning: boolean) => void;
  onTimeUp: () => void;
}

const checkEvery = 200;

/**
 * The time for one answer, by the clock on the wall: it runs on while the app is in the background. What pauses it
 * differs from game to game, so its holder says when.
 */
export function createQuestionClock({ lastSeconds = 5_000, onLastSeconds, onTimeUp }: ClockParts) {
  let timeLeft: (() => number) | undefined;
  let leftAtPause: number | undefined;
  let isWarning = false;
  let cancelCheck: Cancel = () => {};

  function warn(areRunning: boolean) {
    if (areRunning === isWarning) return;
    isWarning = areRunning;
    onLastSeconds(areRunning);
  }

  function halt() {
    cancelCheck();
    timeLeft = undefined;
    warn(false);
  }

  function check() {
    if (!timeLeft) return;
    const left = timeLeft();
    if (left <= 0) {
      halt();
      onTimeUp();
      return;
    }
    warn(left <= lastSeconds);
    cancelCheck = after(Math.min(checkEvery, left), check);
  }

  function run(ms: number) {
    halt();
    leftAtPause = undefined;
    timeLeft = createTimeLeft(ms);
    check();
  }

  return {
    /** Starts anew, also in the middle of a pause. */
    start: run,
    pause() {
      if (!timeLeft) return;
      leftAtPause = timeLeft();
      halt();
    },
    /** Goes on with what was left at the pause, if there was one. */
    resume() {
      if (leftAtPause !== undefined) run(leftAtPause);
    },
    stop() {
      leftAtPause = undefined;
      halt();
    },
  };
}
