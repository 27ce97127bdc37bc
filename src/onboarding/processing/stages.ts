import type { Move, Timeline } from '@/ui/motion/timeline';

/** Each stage takes `ms` to get to `until` percent, and then rests. */
export const stages = [
  { until: 25, ms: 1800, rest: 600 },
  { until: 45, ms: 1600, rest: 600 },
  { until: 70, ms: 2200, rest: 800 },
  { until: 90, ms: 1800, rest: 600 },
  { until: 100, ms: 1200, rest: 1200 },
] as const;

const fadeMs = 400;

interface Watcher {
  onStage: (stage: number) => void;
  onReached: (stage: number) => void;
  onEnd: () => void;
}

export function scriptFor({ onStage, onReached, onEnd }: Watcher): Timeline<'page' | 'bar'> {
  const moves: Move[] = [];
  const cues: Record<number, () => void> = {};
  let at = 0;
  stages.forEach(({ until, ms, rest }, stage) => {
    if (stage > 0) cues[at] = () => onStage(stage);
    moves.push({ ...(stage === 0 && { from: 0 }), to: until / 100, at, ms, isCalm: true });
    cues[at + ms] = () => onReached(stage);
    at += ms + rest;
  });
  cues[at + fadeMs] = onEnd;
  return {
    page: { opacity: { from: 1, to: 0, at, ms: fadeMs, isCalm: true } },
    bar: { progress: moves, cues },
  };
}
