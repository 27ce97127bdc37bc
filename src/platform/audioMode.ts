import { setAudioModeAsync } from 'expo-audio';

let setting: Promise<void> | undefined;

/**
 * Holds for all that the app plays. Everything ends by itself when the app goes away: what the system silences
 * then, it starts again on the return, and a ticking clock would never end.
 */
export function setAudioMode(): Promise<void> {
  setting ??= setAudioModeAsync({ interruptionMode: 'mixWithOthers', shouldPlayInBackground: true }).catch(
    () => {},
  );
  return setting;
}

/** How often a player tells its position, in milliseconds. Nobody asks for it. */
export const updateInterval = 60_000;
