import { createObservable, type Observable } from '@/lib/observable';

/** A tap that comes sooner was meant for the step before. */
const restAfterStep = 500;

interface Walk<Step> {
  /** None once the last one has ended. */
  step: Step | undefined;
}

/**
 * The way through the steps of a summary, one at a time. Each ends once: by itself or by a tap, whichever comes first.
 */
export function createStepWalk<Step extends string>(steps: readonly Step[]) {
  const state = createObservable<Walk<Step>>({ step: steps[0] });
  let changedAt = Number.NEGATIVE_INFINITY;

  function end(step: Step | undefined) {
    // A step that was cut short may still tell of its end.
    if (step === undefined || step !== state.get().step) return;
    changedAt = performance.now();
    state.set({ step: steps[steps.indexOf(step) + 1] });
  }

  return {
    state: state as Observable<Walk<Step>>,
    end,
    /** The user taps on: what is playing is cut short. */
    skip() {
      if (performance.now() - changedAt >= restAfterStep) end(state.get().step);
    },
  };
}
