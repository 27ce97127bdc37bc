import { BackHandler } from 'react-native';

/** The newest listener is asked first; answering true keeps the press from everyone else. */
export function onBackKey(listener: () => boolean): () => void {
  const subscription = BackHandler.addEventListener('hardwareBackPress', listener);
  return () => subscription.remove();
}
