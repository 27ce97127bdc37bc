export type Cancel = () => void;

/** Runs a step later, unless the answered operation cancels it. */
export function after(ms: number, run: () => void): Cancel {
  const timer = setTimeout(run, ms);
  return () => clearTimeout(timer);
}

export const wait = (ms: number) =>
  new Promise<void>((resolve) => {
    after(ms, resolve);
  });
