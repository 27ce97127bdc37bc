import { createAudioPlayer, setAudioModeAsync } from 'expo-audio';
import type { LoadEffect } from './ports';

let mixing: Promise<void> | undefined;

export const loadEffect: LoadEffect = async (source) => {
  mixing ??= setAudioModeAsync({ interruptionMode: 'mixWithOthers', playsInSilentMode: false });
  await mixing;
  const player = createAudioPlayer(source);
  let onEnd: ((succeeded: boolean) => void) | undefined;
  player.addListener('playbackStatusUpdate', ({ didJustFinish }) => {
    if (didJustFinish) onEnd?.(true);
  });
  return {
    play({ volume, rate, loop }, ended) {
      onEnd = ended;
      player.volume = volume;
      player.loop = loop;
      player.setPlaybackRate(rate);
      player.seekTo(0).then(
        () => player.play(),
        () => ended(false),
      );
    },
    stop() {
      onEnd = undefined;
      player.pause();
    },
    release: () => player.remove(),
  };
};
