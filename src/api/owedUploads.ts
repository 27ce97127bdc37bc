import { createLock } from '@/lib/fifoLock';
import { keyValueStore } from '@/platform/storage/keyValueStore';

/** A change of an account that could not be sent for lack of a connection. */
export interface OwedUpload {
  owner: string;
  /** The kind of the change: those of one kind have to arrive in their order. */
  kind: string;
  path: string;
  method: 'POST' | 'PUT' | 'DELETE';
  body?: object;
}

const key = '@owed_uploads';
const lock = createLock();

async function read(): Promise<OwedUpload[]> {
  try {
    const stored: unknown = JSON.parse((await keyValueStore.get(key)) ?? '[]');
    return Array.isArray(stored) ? stored.filter(Boolean) : [];
  } catch {
    return [];
  }
}

const change = (update: (owed: OwedUpload[]) => OwedUpload[]) =>
  lock(async () => keyValueStore.set(key, JSON.stringify(update(await read()))));

const isSame = (one: OwedUpload, other: OwedUpload) => JSON.stringify(one) === JSON.stringify(other);

/** What a PUT sends stands for all that was sent before it. */
const isReplacedBy = (later: OwedUpload) => (earlier: OwedUpload) =>
  isSame(earlier, later) ||
  (later.method === 'PUT' && earlier.path === later.path && earlier.owner === later.owner);

/** Waits on this device until it can be sent. A wipe removes it with everything else. */
export const owedUploads = {
  async of(owner: string, kind?: string) {
    const owed = await read();
    return owed.filter((upload) => upload.owner === owner && (kind === undefined || upload.kind === kind));
  },
  add: (upload: OwedUpload) =>
    change((owed) => [...owed.filter((earlier) => !isReplacedBy(upload)(earlier)), upload]),
  remove: (upload: OwedUpload) => change((owed) => owed.filter((other) => !isSame(other, upload))),
};
