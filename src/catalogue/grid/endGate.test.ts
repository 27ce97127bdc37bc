import { createEndGate } from './endGate';

type Step = 'drag' | 'fling' | 'rest' | 'near' | 'far' | 'nearWhileBusy' | 'nearAfterFailure';

/** A list of 3000 points in a window of 800. */
const at = (y: number) => ({
  contentOffset: { y },
  layoutMeasurement: { height: 800 },
  contentSize: { height: 3000 },
});

function pagesAskedFor(steps: Step[]) {
  const gate = createEndGate();
  const scroll = {
    near: () => gate.wantsMore(at(1400), { isReady: true, hasFailed: false }),
    far: () => gate.wantsMore(at(1399), { isReady: true, hasFailed: false }),
    nearWhileBusy: () => gate.wantsMore(at(1400), { isReady: false, hasFailed: false }),
    nearAfterFailure: () => gate.wantsMore(at(1400), { isReady: true, hasFailed: true }),
  };
  return steps.filter((step) =>
    step in scroll ? scroll[step as keyof typeof scroll]() : void gate[step as 'rest'](),
  ).length;
}

test.each<[string, Step[], number]>([
  ['a slow drag asks for nothing', ['drag', 'near', 'near'], 0],
  ['a fling asks once, however long it goes on', ['drag', 'rest', 'fling', 'far', 'near', 'near'], 1],
  ['every fling asks', ['fling', 'near', 'rest', 'drag', 'near', 'rest', 'fling', 'near'], 2],
  ['a fling that comes too early asks later', ['fling', 'nearWhileBusy', 'near'], 1],
  ['a wheel, a key and a screen reader scroll without a touch', ['far', 'near'], 1],
  ['what failed is asked for again by a fling', ['fling', 'nearAfterFailure'], 1],
  ['but not by a wheel that goes on turning', ['near', 'nearAfterFailure', 'nearAfterFailure'], 1],
])('%s', (_, steps, pages) => expect(pagesAskedFor(steps)).toBe(pages));
