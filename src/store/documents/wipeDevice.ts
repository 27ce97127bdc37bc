import { keyValueStore } from '@/platform/keyValueStore';
import { LocalStreakService } from '../progress/LocalStreakService';
import { HomeSearchIndex } from '../reading/HomeSearchIndex';
import { withAllStoresLocked } from './document';

async function clear(what: string, clearing: () => Promise<void>) {
  try {
    await clearing();
  } catch (error) {
    console.warn(`[useAuthenticatedRequest] Clearing the ${what} failed:`, error);
  }
}

async function wipe() {
  await clear('streak store', LocalStreakService.clearAll);
  await clear('search index', HomeSearchIndex.clearIndex);
  await clear('key-value store', () => withAllStoresLocked(keyValueStore.clear));
}

let running: Promise<void> | undefined;

/** Removes everything that the user left on this device. Who asks while it runs waits for the same wipe. */
export function wipeDevice(): Promise<void> {
  running ??= wipe().finally(() => {
    running = undefined;
  });
  return running;
}
