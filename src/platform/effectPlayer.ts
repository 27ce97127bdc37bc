import { createAudioPlayer, setAudioModeAsync } from 'expo-audio';
import type { LoadEffect } from './ports';

/** How often a player tells its position, in milliseconds. Nobody asks for it. */
const updateInterval = 60_000;

let modeIsSet: Promise<void> | undefined;

/**
 * Holds for all sounds of the app. Each of them ends by itself when the app goes away: what the system silences
 * then, it starts again on the return, and a ticking clock would never end.
 */
const setMode = () =>
  setAudioModeAsync({ interruptionMode: 'mixWithOthers', shouldPlayInBackground: true }).catch(() => {});

export const loadEffect: LoadEffect = async (source) => {
  modeIsSet ??= setMode();
  await modeIsSet;
  const player = createAudioPlayer(source, { updateInterval });
  let onEnd: ((succeeded: boolean) => void) | undefined;
  player.addListener('playbackStatusUpdate', ({ didJustFinish, error }) => {
    if (didJustFinish || error) onEnd?.(!error);
  });
  return {
    play({ volume, rate, loop }, ended) {
      onEnd = ended;
      player.volume = volume;
      player.loop = loop;
      player.setPlaybackRate(rate);
      // Nothing waits for the rewinding: a stop in between would come too early and the sound start after it.
      player.seekTo(0).catch(() => ended(false));
      player.play();
    },
    stop() {
      onEnd = undefined;
      player.pause();
    },
    release() {
      player.remove();
      player.release();
    },
  };
};
