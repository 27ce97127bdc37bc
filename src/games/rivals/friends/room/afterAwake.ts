import { after, type Cancel } from '@/platform/clock';

const lateness = 2_000;

/**
 * Runs a step after so long a silence. A phone that slept meanwhile waits as long again: what was sent to it is only
 * now being read.
 */
export function afterAwake(ms: number, run: () => void): Cancel {
  const due = Date.now() + ms;
  let cancel = after(ms, () => {
    if (Date.now() - due > lateness) cancel = afterAwake(ms, run);
    else run();
  });
  return () => cancel();
}
