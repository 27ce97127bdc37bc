import { Platform } from 'react-native';

/** Phones animate beside the app's own thread; a browser has no such driver. */
export const hasNativeDriver = Platform.OS !== 'web';
