import { Share } from 'react-native';
import type { SharedText } from './share.types';

/** Offers a text to the other apps of the phone. */
export const share = async (text: SharedText) => {
  await Share.share(text);
};
