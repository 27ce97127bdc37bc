import { useNavigation, useRoute } from '@react-navigation/native';
import { useEffect } from 'react';

interface Playable {
  start: () => void;
  stop: () => void;
  /** Does nothing once the game has ended. */
  leave: () => void;
}

/**
 * Runs a game as long as its page is there. When the page is swept away with those around it, as by an opened link,
 * the game counts as left: what it earned stays.
 */
export function usePlaying({ start, stop, leave }: Playable) {
  const navigation = useNavigation();
  const { key } = useRoute();
  useEffect(() => {
    start();
    return () => {
      const isOpen = navigation.getState()?.routes.some((route) => route.key === key);
      if (!isOpen) leave();
      stop();
    };
  }, [start, stop, leave, navigation, key]);
}
