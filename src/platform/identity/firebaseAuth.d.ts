import type { Persistence } from 'firebase/auth';

// The phone's build of the package has this function; its published types leave it out.
declare module 'firebase/auth' {
  export function getReactNativePersistence(store: {
    getItem(key: string): Promise<string | null>;
    setItem(key: string, value: string): Promise<void>;
    removeItem(key: string): Promise<void>;
  }): Persistence;
}
