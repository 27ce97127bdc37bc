import { BackHandler } from 'react-native';

/** The newest listener is called first; if it returns true, the others aren't called. */
export function onBackKey(listener: () => boolean): () => void {
  const subscription = BackHandler.addEventListener('hardwareBackPress', listener);
  return () => subscription.remove();
}
