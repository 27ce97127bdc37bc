import { useFocusEffect } from '@react-navigation/native';
import { useCallback } from 'react';
import { onAppStateChange } from '@/platform/device/appState';
import { playMoment } from '@/questions/asking/playMoment';

/** Ticks while the last seconds run, as long as the game is in front. */
export function useLastSecondsSound(areRunning: boolean) {
  useFocusEffect(
    useCallback(() => {
      if (!areRunning) return undefined;
      playMoment('lastSeconds');
      // The background silences every sound.
      const stopListening = onAppStateChange((state) => state === 'active' && playMoment('lastSeconds'));
      return () => {
        stopListening();
        playMoment('lastSecondsOver');
      };
    }, [areRunning]),
  );
}
