import type { Observable } from '@/lib/observable';
import type { RoundState } from '../asking/questionRound';

/** Lets the faked time run until the options on screen count. */
export function untilReadable({ state }: { state: Observable<RoundState> }) {
  while (state.get().phase === 'reading') jest.advanceTimersByTime(10);
}
