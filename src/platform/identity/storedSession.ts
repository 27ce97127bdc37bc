import { wait } from '../clock';

const pauses = [100, 400];
let isUnreadable = false;

/**
 * The session that this device keeps. One that can't be read is still there: an anonymous user must not take its
 * place, or an account would be lost for a moment's fault.
 */
export const storedSession = {
  async read(read: () => Promise<string | null>): Promise<string | null> {
    for (const pause of pauses) {
      try {
        return await read();
      } catch {
        await wait(pause);
      }
    }
    try {
      return await read();
    } catch (error) {
      isUnreadable = true;
      throw error;
    }
  },
  /** For whoever is about to replace it by an anonymous one. */
  assertReadable() {
    if (isUnreadable) throw new Error('The stored session could not be read');
  },
  /** The user gave it up. */
  forget() {
    isUnreadable = false;
  },
};
