import { resetRoot } from '@/navigation/rootNavigation';
import { identity } from '@/platform/identity';
import { wipeDevice } from '@/store/documents/wipeDevice';

let startingOver: Promise<void> | undefined;
let hasStartedOver = false;

async function signOutAndWipe() {
  hasStartedOver = true;
  try {
    if (identity.currentUser()) await identity.signOut();
  } catch (error) {
    console.warn('[useAuthenticatedRequest] signOut error:', error);
  }
  await wipeDevice();
  // Through the root reference: the screen that asked may be gone by now.
  resetRoot('OnboardingScreen');
}

/**
 * The backend gave this account to another device: one start over serves all requests that hear of it. Of the
 * anonymous user who follows it can't be true, so a backend that says it of everybody is not obeyed for ever.
 */
export async function startOver(): Promise<void> {
  if (!startingOver && hasStartedOver && identity.currentUser()?.isAnonymous) return;
  startingOver ??= signOutAndWipe().finally(() => {
    startingOver = undefined;
  });
  await startingOver;
}
