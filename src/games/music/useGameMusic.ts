import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useRef } from 'react';
import { onAppStateChange } from '@/platform/device/appState';
import { Music, type MusicTrack } from './Music';

/** Plays a game's track while its screen is in front. Answers how to end the music for good, before the game ends. */
export function useGameMusic(track: MusicTrack): () => Promise<void> {
  const hasEnded = useRef(false);

  useFocusEffect(
    useCallback(() => {
      const play = () => {
        if (!hasEnded.current) void Music.play(track, { loop: true, volume: 0.35 });
      };
      play();
      const stopListening = onAppStateChange((state) => (state === 'active' ? play() : void Music.pause()));
      return () => {
        stopListening();
        void Music.pause();
      };
    }, [track]),
  );

  return () => {
    hasEnded.current = true;
    return Music.stop();
  };
}
