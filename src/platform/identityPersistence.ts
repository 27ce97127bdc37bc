import { getReactNativePersistence } from 'firebase/auth';
import { secureStore } from './secureStore';

/** The session stays out of the key-value store: wiping the user's data must not sign anyone out by itself. */
export const identityPersistence = getReactNativePersistence({
  getItem: secureStore.get,
  setItem: secureStore.set,
  removeItem: secureStore.remove,
});
