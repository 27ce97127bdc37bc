import type { Cancel, Clock } from '@/platform/clock';

/** Delayed steps of one owner: `clear` drops all that have not run yet. */
export interface Timers {
  after(ms: number, run: () => void): Cancel;
  clear(): void;
}

export function createTimers(clock: Clock): Timers {
  const pending = new Set<Cancel>();
  return {
    after(ms, run) {
      const cancelTimer = clock.after(ms, () => {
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
