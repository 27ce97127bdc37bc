import { useFocusEffect } from '@react-navigation/native';
import { useCallback } from 'react';
import { onAppStateChange } from '@/platform/device/appState';
import { playMoment } from '@/questions/asking/playMoment';
import { isLow } from './timeLook';

/** Ticks while the last seconds run, as long as the game is in front. */
export function useLowTimeSound(timeLeft: number, hasEnded: boolean) {
  const ticks = isLow(timeLeft) && timeLeft > 0 && !hasEnded;
  useFocusEffect(
    useCallback(() => {
      if (!ticks) return undefined;
      playMoment('lastSeconds');
      // The background silences every sound.
      const stopListening = onAppStateChange((state) => state === 'active' && playMoment('lastSeconds'));
      return () => {
        stopListening();
        playMoment('lastSecondsOver');
      };
    }, [ticks]),
  );
}
