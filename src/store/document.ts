import { createLock, type Lock } from '@/lib/fifoLock';
import { keyValueStore } from '@/platform/keyValueStore';

interface DocumentRules<Data> {
  /** What a missing or unreadable document stands for. */
  empty: () => Data;
  /** Whether parsed JSON has this document's shape; any other value reads as empty. */
  accepts?: (value: unknown) => boolean;
  /** The log lines of failures. */
  loadError: string;
  saveError: string;
  /** Documents of one store may share a lock; each has its own otherwise. */
  lock?: Lock;
}

export interface Document<Data> {
  /** The current data; never fails. */
  read(): Promise<Data>;
  /**
   * Loads, changes and saves under the lock. `saved` runs inside the locked step, once the data is stored: the
   * place to announce and upload. Don't await another store there, or two stores can wait for each other.
   */
  change(update: (data: Data) => Data, saved?: (data: Data) => void): Promise<Data>;
  /** Removes the document under the lock. */
  remove(removed?: () => void): Promise<void>;
  /** For steps that need more than one load and save; `load` and `save` are used inside it only. */
  locked<Result>(step: (access: Access<Data>) => Promise<Result>): Promise<Result>;
}

interface Access<Data> {
  /** Fails when the storage does, so that a passing fault can't replace the document by a nearly empty one. */
  load(): Promise<Data>;
  save(data: Data): Promise<void>;
}

const storeLocks = new Set<Lock>();

/** Runs a step while no store is writing and none can start to. */
export function withAllStoresLocked<Result>(step: () => Promise<Result>): Promise<Result> {
  return [...storeLocks].reduceRight<() => Promise<Result>>((inner, lock) => () => lock(inner), step)();
}

export const isRecord = (value: unknown): value is Record<string, unknown> =>
  typeof value === 'object' && value !== null && !Array.isArray(value);

/** For documents that are an object holding one list. */
export const hasList = (field: string) => (value: unknown) => isRecord(value) && Array.isArray(value[field]);

/** One JSON document of the key-value store, always read and written whole; nothing is kept in memory. */
export function createDocument<Data>(key: string, rules: DocumentRules<Data>): Document<Data> {
  const { empty, accepts = isRecord, loadError, saveError, lock = createLock() } = rules;
  storeLocks.add(lock);

  function parse(text: string | null): Data {
    if (!text) return empty();
    try {
      const value: unknown = JSON.parse(text);
      return accepts(value) ? (value as Data) : empty();
    } catch (error) {
      console.error(loadError, error);
      return empty();
    }
  }

  const access: Access<Data> = {
    async load() {
      try {
        return parse(await keyValueStore.get(key));
      } catch (error) {
        console.error(loadError, error);
        throw error;
      }
    },
    async save(data) {
      try {
        await keyValueStore.set(key, JSON.stringify(data));
      } catch (error) {
        console.error(saveError, error);
        throw error;
      }
    },
  };

  return {
    read: () => access.load().catch(empty),
    change: (update, saved) =>
      lock(async () => {
        const data = update(await access.load());
        await access.save(data);
        saved?.(data);
        return data;
      }),
    remove: (removed) =>
      lock(async () => {
        await keyValueStore.remove(key);
        removed?.();
      }),
    locked: (step) => lock(() => step(access)),
  };
}
