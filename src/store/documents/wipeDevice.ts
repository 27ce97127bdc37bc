import { wait } from '@/platform/clock';
import { identity } from '@/platform/identity/identity';
import { keyValueStore } from '@/platform/storage/keyValueStore';
import { LocalStreakService } from '../progress/LocalStreakService';
import { HomeSearchIndex } from '../reading/HomeSearchIndex';
import { longestLockWait, withAllStoresLocked } from './document';

/** Stands in the store itself, so that the wipe which it asks for removes it too. */
const owedKey = '@wipe_owed';

async function clearFirst(what: string, clear: () => Promise<void>) {
  try {
    await Promise.race([clear(), wait(longestLockWait)]);
  } catch (error) {
    console.warn(`[useAuthenticatedRequest] Clearing the ${what} failed:`, error);
  }
}

let wipes = 0;

/** Who finds it changed must not store what was gathered before: it was another user's. */
export const wipeCount = () => wipes;

async function wipe() {
  wipes += 1;
  await clearFirst('streak store', LocalStreakService.clearAll);
  await clearFirst('search index', HomeSearchIndex.clearIndex);
  await withAllStoresLocked(keyValueStore.clear);
}

let running: Promise<void> | undefined;

/**
 * Removes everything that the user left on this device, or fails. Who asks while it runs waits for the same wipe.
 */
export function wipeDevice(): Promise<void> {
  running ??= wipe().finally(() => {
    running = undefined;
  });
  return running;
}

/**
 * For whoever leaves this device: signs them out by `signOut` and wipes it. Should the app end in between, its next
 * start finishes the work, or the next user would get this one's data. When `signOut` fails, nothing is wiped.
 */
export async function leaveDevice(signOut: () => Promise<void>): Promise<void> {
  await keyValueStore.set(owedKey, 'true').catch((error) => console.warn('[wipeDevice] No note:', error));
  try {
    await signOut();
  } catch (error) {
    await keyValueStore.remove(owedKey);
    throw error;
  }
  await wipeDevice();
}

/** To be awaited before anything reads what is stored. */
export async function finishOwedWipe(): Promise<void> {
  try {
    if (!(await keyValueStore.get(owedKey))) return;
    await identity.signOut().catch((error) => console.warn('[wipeDevice] Signing out failed:', error));
    await wipeDevice();
  } catch (error) {
    console.error('[wipeDevice] Still owed:', error);
  }
}
