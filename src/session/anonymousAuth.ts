import { identity } from '@/platform/identity';
import { AnonymousGate, errorCode } from './AnonymousGate';

const refusals = [
  'user-token-expired',
  'invalid-user-token',
  'invalid-refresh-token',
  'user-disabled',
  'user-not-found',
];

const isRefused = (error: unknown) => refusals.some((refusal) => errorCode(error).endsWith(refusal));

/** Renews the session; only a user whom the identity service refuses is replaced by a new anonymous one. */
export async function reAuthenticate(): Promise<boolean> {
  const user = identity.currentUser();
  try {
    if (user) {
      try {
        await user.getIdToken(true);
        return true;
      } catch (error) {
        if (!isRefused(error)) throw error;
        await identity.signOut();
      }
    }
    AnonymousGate.resetAttemptFlag();
    await AnonymousGate.attemptOnce();
    return identity.currentUser() !== null;
  } catch (error) {
    console.error('Error al reautenticar:', error);
    return false;
  }
}

export const isAuthenticated = () => identity.currentUser() !== null;

export async function getFreshIdToken(): Promise<string | null> {
  try {
    return (await identity.currentUser()?.getIdToken(true)) ?? null;
  } catch {
    return null;
  }
}
