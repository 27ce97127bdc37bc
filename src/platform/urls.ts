import { Linking } from 'react-native';

export interface Urls {
  /** Hands an address to the system, which opens a browser, a store or this app. */
  open(url: string): Promise<void>;
  /** The address that started the app, if one did. */
  launchUrl(): Promise<string | null>;
  onOpened(listener: (url: string) => void): () => void;
}

export const urls: Urls = {
  open: async (url) => {
    await Linking.openURL(url);
  },
  launchUrl: () => Linking.getInitialURL(),
  onOpened: (listener) => {
    const subscription = Linking.addEventListener('url', ({ url }) => listener(url));
    return () => subscription.remove();
  },
};
