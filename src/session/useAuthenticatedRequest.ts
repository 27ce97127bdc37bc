import { resetRoot } from '@/navigation/rootNavigation';
import { wait } from '@/platform/clock';
import { identity } from '@/platform/identity';
import { wipeDevice } from '@/store/documents/wipeDevice';
import { AnonymousGate } from './AnonymousGate';
import { createAuthenticatedRequest } from './authenticatedRequest';
import { useErrorHub } from './errorHub';
import { useAnonymousAuth } from './useAnonymousAuth';

let startingOver: Promise<void> | undefined;

async function signOutAndWipe() {
  try {
    if (identity.currentUser()) await identity.signOut();
  } catch (error) {
    console.warn('[useAuthenticatedRequest] signOut error:', error);
  }
  await wipeDevice();
  // Through the root reference: the screen that asked may be gone by now.
  resetRoot('OnboardingScreen');
}

/** The backend gave this account to another device: one start over serves all requests that hear of it. */
function startOver(): Promise<void> {
  startingOver ??= signOutAndWipe().finally(() => {
    startingOver = undefined;
  });
  return startingOver;
}

/** Gives screens and data hooks `makeAuthenticatedRequest`, through which every read of the backend goes. */
export function useAuthenticatedRequest() {
  const hub = useErrorHub();
  const { isAuthenticated, reAuthenticate } = useAnonymousAuth();
  return {
    makeAuthenticatedRequest: createAuthenticatedRequest({
      isAuthenticated,
      reAuthenticate,
      lacksNetwork: AnonymousGate.lacksNetwork,
      userId: () => identity.currentUser()?.uid,
      hub,
      startOver,
      wait,
    }),
  };
}
