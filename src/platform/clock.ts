export type Cancel = () => void;

/** Time, handed to the rules that need it so that tests can replace it. */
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

export const wait = (ms: number) =>
  new Promise<void>((resolve) => {
    deviceClock.after(ms, resolve);
  });
