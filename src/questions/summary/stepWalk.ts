import { createObservable, type Observable } from '@/lib/observable';

/** A tap that comes sooner was meant for the step before. */
const restAfterStep = 500;

/**
 * The way through the steps of a summary, one at a time. Each ends once: by itself or by a tap, whichever comes first.
 * `leave` is called in place of a step after the last.
 */
export function createStepWalk<Step extends string>(steps: readonly Step[], leave: () => void) {
  const state = createObservable<{ step: Step | undefined }>({ step: steps[0] });
  let changedAt = Number.NEGATIVE_INFINITY;

  function end(step: Step | undefined) {
    // A step that was cut short may still tell of its end.
    if (step === undefined || step !== state.get().step) return;
    const next = steps[steps.indexOf(step) + 1];
    changedAt = performance.now();
    if (next === undefined) leave();
    else state.set({ step: next });
  }

  return {
    state: state as Observable<{ step: Step | undefined }>,
    end,
    /** The user taps on: what is playing is cut short. */
    skip() {
      if (performance.now() - changedAt >= restAfterStep) end(state.get().step);
    },
  };
}
