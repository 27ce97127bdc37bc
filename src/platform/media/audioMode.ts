import { type InterruptionMode, setAudioModeAsync } from 'expo-audio';

let setting: Promise<void> | undefined;

const set = (interruptionMode: InterruptionMode) =>
  setAudioModeAsync({ interruptionMode, shouldPlayInBackground: true }).catch(() => {});

/**
 * Holds for all that the app plays. Everything ends by itself when the app goes away: what the system silences
 * then, it starts again on the return, and a ticking clock would never end.
 */
export function setAudioMode(): Promise<void> {
  setting ??= set('mixWithOthers');
  return setting;
}

/** Until the answered step is taken other apps are silent while this one plays, and a call interrupts it. */
export async function playAlone(): Promise<() => void> {
  await setAudioMode();
  await set('doNotMix');
  return () => void set('mixWithOthers');
}

/** How often a player tells its position, in milliseconds. Nobody asks for it. */
export const updateInterval = 60_000;
