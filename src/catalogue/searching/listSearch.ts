import { createObservable, type Observable } from '@/lib/observable';

interface Wishes<Filters> {
  text: string;
  filters: Filters;
}

interface ListSearchParts<Filters> {
  filters: Filters;
  /** Asks for the first page of what the user wants to see. */
  load: (wishes: Wishes<Filters>) => Promise<unknown>;
}

/** What the user wants of a list. Typing alone asks for nothing: the search key does, and emptying the field. */
export function createListSearch<Filters extends object>({ filters, load }: ListSearchParts<Filters>) {
  /**
   * `hasAsked` tells a list that is empty from one that nobody has asked for yet, and `askedText` what was searched from
   * what is only typed.
   */
  const state = createObservable({ text: '', askedText: '', filters, hasAsked: false });

  async function ask() {
    state.set({ hasAsked: true, askedText: state.get().text.trim() });
    await load(state.get());
  }

  return {
    state: state as Observable<Wishes<Filters> & { hasAsked: boolean; askedText: string }>,
    ask,
    type(text: string) {
      state.set({ text });
      if (text === '') void ask();
    },
    filter(chosen: Filters) {
      const before = new Map(Object.entries(state.get().filters));
      if (Object.entries(chosen).every(([field, value]) => value === before.get(field))) return;
      state.set({ filters: chosen });
      void ask();
    },
  };
}
