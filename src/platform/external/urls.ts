import { Linking } from 'react-native';
import type { Urls } from './urls.types';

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
