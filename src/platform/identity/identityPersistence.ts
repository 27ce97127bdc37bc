import { getReactNativePersistence } from 'firebase/auth';
import { secureStore } from '../storage/secureStore';
import { storedSession } from './storedSession';

/** The session stays out of the key-value store: wiping the user's data must not sign anyone out by itself. */
export const identityPersistence = getReactNativePersistence({
  getItem: (key) => storedSession.read(() => secureStore.get(key)),
  setItem: secureStore.set,
  removeItem: secureStore.remove,
});
