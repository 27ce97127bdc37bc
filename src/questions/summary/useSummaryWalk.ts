import { useEffect, useEffectEvent, useState } from 'react';
import { useObservable } from '@/lib/observable';
import { createStepWalk } from './stepWalk';
import { useDoubling } from './useDoubling';

/**
 * Plays the steps of a summary and then leaves by `exit`, with the XP that a video may have doubled. While the video is
 * on the screen nothing ends a step.
 */
export function useSummaryWalk<Step extends string>(
  steps: readonly Step[],
  finalXP: number,
  exit: (xpGained: number) => void,
) {
  const [walk] = useState(() => createStepWalk<Step | 'FINAL_XP'>(steps, 'FINAL_XP'));
  const { step, isSettled } = useObservable(walk.state);
  const doubling = useDoubling(finalXP);

  function leave() {
    if (!doubling.isBusy) exit(doubling.total);
  }
  const leaveAfterLast = useEffectEvent(leave);
  // A video that was started in the last moment is waited for.
  const isOver = step === undefined && !doubling.isBusy;
  useEffect(() => {
    if (isOver) leaveAfterLast();
  }, [isOver]);

  return {
    step: step as Step | undefined,
    isSettled,
    settle: walk.settle,
    /** To be called with its own name by each step that is over. */
    end: walk.end,
    skip() {
      if (!doubling.isBusy) walk.skip();
    },
    leave,
    doubling,
  };
}
