import { after, type Cancel } from '@/platform/clock';

/** Delayed steps of one owner: `clear` drops all that have not run yet. */
export interface Timers {
  after(ms: number, run: () => void): Cancel;
  clear(): void;
}

export function createTimers(): Timers {
  const pending = new Set<Cancel>();
  return {
    after(ms, run) {
      const cancelTimer = after(ms, () => {
        pending.delete(cancel);
        run();
      });
      const cancel = () => {
        pending.delete(cancel);
        cancelTimer();
      };
      pending.add(cancel);
      return cancel;
    },
    clear() {
      for (const cancel of [...pending]) cancel();
    },
  };
}
