import { resetRoot } from '@/navigation/rootNavigation';
import { identity } from '@/platform/identity/identity';
import { AnonymousGate } from './AnonymousGate';
import { finishOwedWipe, leaveDevice } from './wipeDevice';

let startingOver: Promise<void> | undefined;
let hasStartedOver = false;

async function signOut() {
  try {
    if (identity.currentUser()) await identity.signOut();
  } catch (error) {
    // The account has gone to another device: its data leave this one in any case.
    console.warn('[useAuthenticatedRequest] signOut error:', error);
  }
}

async function leave() {
  hasStartedOver = true;
  try {
    await leaveDevice(signOut);
  } catch (error) {
    console.warn('[useAuthenticatedRequest] Clearing the key-value store failed:', error);
    await finishOwedWipe();
  }
  // Through the root reference: the screen that asked may be gone by now.
  resetRoot('OnboardingScreen');
}

/**
 * The backend gave this account to another device: one start over serves all requests that hear of it. Of the
 * anonymous user who follows it can't be true, so a backend that says it of everybody is not obeyed for ever.
 */
export async function startOver(): Promise<void> {
  if (!startingOver && hasStartedOver && identity.currentUser()?.isAnonymous) return;
  startingOver ??= leave().finally(() => {
    startingOver = undefined;
  });
  await startingOver;
}

/**
 * For the first step of whoever begins on this device. False when the last user's data can't be removed: then nobody
 * may go on, or they would get them.
 */
export async function beginAnew(): Promise<boolean> {
  const isFree = await finishOwedWipe();
  if (isFree) AnonymousGate.liftSuppression();
  return isFree;
}
