import * as SecureStore from 'expo-secure-store';
import type { SecureStorePort } from './secureStore.types';

const allowed = (key: string) => key.replace(/[^\w.-]/g, '_');

export const secureStore: SecureStorePort = {
  prepare: () => {},
  get: (key) => SecureStore.getItemAsync(allowed(key)),
  set: (key, value) => SecureStore.setItemAsync(allowed(key), value),
  remove: (key) => SecureStore.deleteItemAsync(allowed(key)),
};
