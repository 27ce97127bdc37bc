import { Share } from 'react-native';
import type { SharedText } from './share.types';

export const share = async (text: SharedText) => {
  await Share.share(text);
};
