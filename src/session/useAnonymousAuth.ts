import { useEffect, useState } from 'react';
import { type IdentityUser, identity } from '@/platform/identity';
import { AnonymousGate } from './AnonymousGate';
import { getFreshIdToken, isAuthenticated, reAuthenticate } from './anonymousAuth';

/** Follows the signed-in user, and asks for an anonymous one whenever there is none. */
export function useAnonymousAuth() {
  const [state, setState] = useState<{ initializing: boolean; user: IdentityUser | null }>({
    initializing: true,
    user: null,
  });

  useEffect(() => {
    let isMounted = true;
    const unsubscribe = identity.onAuthStateChanged(async (user) => {
      if (!isMounted) return;
      if (user) {
        AnonymousGate.resetAttemptFlag();
        setState({ initializing: false, user });
        return;
      }
      setState((current) => ({ ...current, user: null }));
      await AnonymousGate.attemptOnce()?.catch(() => {});
      if (isMounted) setState((current) => ({ ...current, initializing: false }));
    });
    return () => {
      isMounted = false;
      unsubscribe();
    };
  }, []);

  return { ...state, reAuthenticate, isAuthenticated, getFreshIdToken };
}
