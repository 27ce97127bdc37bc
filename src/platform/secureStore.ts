import * as SecureStore from 'expo-secure-store';

/** Secrets of this installation. "None stored" answers null; "cannot be read" rejects. */
export interface SecureStorePort {
  get(key: string): Promise<string | null>;
  set(key: string, value: string): Promise<void>;
  remove(key: string): Promise<void>;
}

const allowed = (key: string) => key.replace(/[^\w.-]/g, '_');

export const secureStore: SecureStorePort = {
  get: (key) => SecureStore.getItemAsync(allowed(key)),
  set: (key, value) => SecureStore.setItemAsync(allowed(key), value),
  remove: (key) => SecureStore.deleteItemAsync(allowed(key)),
};
