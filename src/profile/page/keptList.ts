import type { LoadState } from '@/content/loader';
import { createObservable, type Observable } from '@/lib/observable';

interface KeptListParts<State extends LoadState> {
  source: {
    state: Observable<State>;
    recover: () => Promise<void>;
    abandon: () => void;
  };
  /** What the device knows, the newest first. */
  readIds: () => Promise<readonly number[]>;
  ask: (ids: number[]) => Promise<unknown>;
  /** How many of them are shown. */
  limit?: number;
}

/** Things whose ids the device keeps and whose titles and pictures the backend knows. */
export function createKeptList<State extends LoadState>({
  source,
  readIds,
  ask,
  limit,
}: KeptListParts<State>) {
  const kept = createObservable<{ ids: readonly number[] }>({ ids: [] });
  let asked = '';

  async function load(isForced: boolean) {
    const all = await readIds();
    const ids = all.slice(0, limit);
    kept.set({ ids });
    if (ids.length === 0) return;
    const now = `${all.length}: ${ids.join()}`;
    if (now === asked && !isForced) return source.recover();
    asked = now;
    await ask(ids);
  }

  return {
    kept: kept as Observable<{ ids: readonly number[] }>,
    content: source.state,
    /** Asks the backend only when there is something else to show, or when it failed before. */
    refresh: () => load(false),
    retry: () => load(true),
    abandon: source.abandon,
  };
}

export type KeptList<State extends LoadState> = ReturnType<typeof createKeptList<State>>;

/** In the order of the ids; what the backend no longer has is left out. */
export function inOrder<Item extends { id: number }>(ids: readonly number[], items: readonly Item[]): Item[] {
  return ids.flatMap((id) => items.find((item) => item.id === id) ?? []);
}
