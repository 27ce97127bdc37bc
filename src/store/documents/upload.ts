import { after } from '@/platform/clock';
import { identity } from '@/platform/identity';

/** The last argument of a store's writes. */
export interface WriteOptions {
  /** True while the backend's copy is being restored: what comes from there is not sent back. */
  isDownloading?: boolean;
}

type Send = () => Promise<unknown>;

/** Only an account's changes go to the backend; those of an anonymous user stay on the device. */
function mayUpload(options?: WriteOptions): boolean {
  if (options?.isDownloading) return false;
  try {
    return identity.currentUser()?.isAnonymous === false;
  } catch {
    return false;
  }
}

/** Sends a saved change to the backend. Nobody waits for it, and a failed one is at most logged. */
export const upload = {
  /** Starts the request at once, beside the locked step that saved the change. */
  immediate(send: Send, options?: WriteOptions, failureLine?: string) {
    if (!mayUpload(options)) return;
    send().catch((error: unknown) => {
      if (failureLine) console.warn(failureLine, error);
    });
  },

  /** Starts it after the locked step, for whoever is signed in then. */
  deferred(send: Send, options: WriteOptions | undefined, failureLine: string) {
    if (options?.isDownloading) return;
    after(0, () => upload.immediate(send, options, failureLine));
  },
};
