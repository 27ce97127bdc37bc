import { createObservable, type Observable } from '@/lib/observable';

/** A tap that comes sooner was meant for what stood there before. */
const restAfterStep = 500;

interface Walk<Step> {
  /** None once the last one has ended. */
  step: Step | undefined;
  /** The present step shows all that it has, and is at rest. */
  isSettled: boolean;
}

/**
 * The way through the steps of a summary, one at a time. Each ends once: by itself or by a tap, whichever comes first.
 * In the `decisive` step, where something is offered, the first tap only shows at once what would still take its time.
 */
export function createStepWalk<Step extends string>(steps: readonly Step[], decisive?: Step) {
  const state = createObservable<Walk<Step>>({ step: steps[0], isSettled: false });
  let changedAt = Number.NEGATIVE_INFINITY;

  function end(step: Step | undefined) {
    // A step that was cut short may still tell of its end.
    if (step === undefined || step !== state.get().step) return;
    changedAt = performance.now();
    state.set({ step: steps[steps.indexOf(step) + 1], isSettled: false });
  }

  function settle() {
    const { step, isSettled } = state.get();
    if (!isSettled) state.set({ step, isSettled: true });
  }

  return {
    state: state as Observable<Walk<Step>>,
    end,
    /** To be called by the decisive step when it has come to rest by itself. */
    settle,
    /** The user taps on: what is playing is cut short. */
    skip() {
      if (performance.now() - changedAt < restAfterStep) return;
      const { step, isSettled } = state.get();
      if (step !== decisive || isSettled) return end(step);
      changedAt = performance.now();
      settle();
    },
  };
}
