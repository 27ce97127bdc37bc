import { createUuid } from '@/lib/uuid';
import { randomBytes } from '@/platform/random';
import { secureStore } from '@/platform/storage/secureStore';

const storageKey = 'com.quelvarclub.deviceid';

let inFlight: Promise<string> | undefined;

async function readOrCreate(): Promise<string> {
  // A read that fails must not look like "none stored": a changed id makes the backend wipe this phone.
  const stored = await secureStore.get(storageKey);
  if (stored) return stored;
  const created = createUuid(randomBytes(16));
  await secureStore.set(storageKey, created);
  return created;
}

/** The identity of this installation, which outlives sign-outs and wipes of the user's data. */
export const LocalDeviceIdService = {
  /** Callers that come together share one read and at most one creation. */
  getOrCreateDeviceId(): Promise<string> {
    inFlight ??= readOrCreate().finally(() => {
      inFlight = undefined;
    });
    return inFlight;
  },

  async getDeviceId(): Promise<string | null> {
    try {
      return (await secureStore.get(storageKey)) || null;
    } catch {
      return null;
    }
  },
};
