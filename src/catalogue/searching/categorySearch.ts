import { createObservable, type Observable } from '@/lib/observable';
import { createTimers } from '@/lib/timers';

interface CategorySearchParts {
  search: (text: string) => unknown;
  /** Shows all categories again. */
  showAll: () => unknown;
  /** Whether the last search brought no answer. */
  hasFailed: () => boolean;
}

/** Answers while the user types, as soon as they pause. The search that was asked for last is the one that counts. */
export function createCategorySearch({ search, showAll, hasFailed }: CategorySearchParts) {
  const state = createObservable({ text: '', hasAsked: false });
  const pause = createTimers();
  let lastQuery = '';

  function run() {
    pause.clear();
    const query = state.get().text.trim();
    if (query === lastQuery && !hasFailed()) return;
    lastQuery = query;
    if (query) search(query);
    else showAll();
  }

  return {
    state: state as Observable<{ text: string; hasAsked: boolean }>,
    type(text: string) {
      state.set({ text });
      pause.clear();
      if (text.trim()) pause.after(800, run);
      else run();
    },
    run,
    /** All categories, whatever was there before. */
    start() {
      pause.clear();
      state.set({ text: '', hasAsked: true });
      lastQuery = '';
      showAll();
    },
    end: pause.clear,
  };
}
