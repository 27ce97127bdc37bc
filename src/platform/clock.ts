export type Cancel = () => void;

/** Time and chance, handed to the rules that need them so that tests can replace both. */
export interface Clock {
  now(): number;
  after(ms: number, run: () => void): Cancel;
}

export const deviceClock: Clock = {
  now: () => Date.now(),
  after: (ms, run) => {
    const timer = setTimeout(run, ms);
    return () => clearTimeout(timer);
  },
};

/** A number from 0 up to, but not including, 1. */
export type Random = () => number;

export const wait = (ms: number, clock: Clock = deviceClock) =>
  new Promise<void>((resolve) => {
    clock.after(ms, resolve);
  });
