import { noteOnDevice } from '../deviceLog';

export function configureGoogleSignIn(webClientId: string) {
  noteOnDevice('configureGoogleSignIn', webClientId);
}
