import { noteOnDevice } from '../deviceLog';
import { settings } from '../settings';
import { chooseStandInAccount } from './standInGoogle';

export function configureGoogleSignIn(webClientId: string) {
  noteOnDevice('configureGoogleSignIn', webClientId);
}

/** Only the emulator takes tokens that nobody signed. */
export async function requestGoogleToken(): Promise<string | null> {
  if (!settings.identityEmulatorUrl) throw new Error('A browser has no Google accounts');
  return chooseStandInAccount();
}
