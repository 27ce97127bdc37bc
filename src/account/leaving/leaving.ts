import { accounts } from '@/platform/identity/accounts';
import { identity } from '@/platform/identity/identity';
import { AnonymousGate } from '@/session/AnonymousGate';
import { finishOwedWipe, leaveDevice } from '@/session/wipeDevice';

/** Nobody new is signed in before the first page lets somebody in. */
const quiet = 60_000;

async function forgetUser() {
  try {
    await accounts.deleteUser();
  } catch (error) {
    console.warn('Firebase delete failed, forcing signOut...', error instanceof Error ? error.name : '');
    await identity.signOut().catch(() => {});
  }
}

/** What the storage still refuses is tried again, once here and then before the next user begins. */
async function leave(signOut: () => Promise<void>): Promise<boolean> {
  let isSignedOut = false;
  try {
    await leaveDevice(async () => {
      await signOut();
      isSignedOut = true;
    });
    return true;
  } catch (error) {
    console.warn('Leaving this device failed:', error);
    return isSignedOut && finishOwedWipe();
  }
}

/**
 * Deletes the account, by `deleteAccount`, and then all that this device keeps of the user. An account that could not
 * be deleted is left as it is, and so is the device: the answer is false.
 */
export async function deleteEverything(deleteAccount?: () => Promise<boolean>): Promise<boolean> {
  if (deleteAccount && !(await deleteAccount())) return false;
  AnonymousGate.suppress(quiet);
  await leave(forgetUser);
  return true;
}

/** Ends the session, by `endSession`, and removes what this device keeps of the user. */
export async function signOutAndWipe(endSession?: () => Promise<boolean>): Promise<boolean> {
  if (endSession && !(await endSession())) return false;
  return leave(identity.signOut);
}
