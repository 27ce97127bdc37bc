import { userToken } from '@/api/userToken';
import { identity } from '@/platform/identity/identity';
import { AnonymousGate } from './AnonymousGate';

export const isAuthenticated = () => identity.currentUser() !== null;

/** Whether the session holds; one that is refused for good has ended by now. */
async function renewSession(): Promise<boolean> {
  try {
    return (await userToken(true)) !== null;
  } catch (error) {
    if (isAuthenticated()) throw error;
    return false;
  }
}

/** Renews the session; only a user whom the identity service refuses is replaced by a new anonymous one. */
export async function reAuthenticate(): Promise<boolean> {
  try {
    if (await renewSession()) return true;
    AnonymousGate.resetAttemptFlag();
    await AnonymousGate.attemptOnce();
    return isAuthenticated();
  } catch (error) {
    console.error('Error al reautenticar:', error);
    return false;
  }
}
