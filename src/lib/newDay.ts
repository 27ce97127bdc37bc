import { after, type Cancel } from '@/platform/clock';
import { onAppStateChange } from '@/platform/device/appState';
import { getLocalDayKey } from './dayKey';

/** By then the new day has surely begun on this device. */
const afterMidnight = 150;

export function untilMidnight(now = new Date()): number {
  const midnight = new Date(now.getFullYear(), now.getMonth(), now.getDate() + 1);
  return midnight.getTime() - now.getTime();
}

/** Tells when another day has begun where the user is: at midnight, or when the app comes back to the front. */
export function onNewDay(listener: () => void): () => void {
  let day = getLocalDayKey();
  let cancel: Cancel = () => {};

  function look() {
    cancel();
    cancel = after(untilMidnight() + afterMidnight, look);
    const today = getLocalDayKey();
    if (today === day) return;
    day = today;
    listener();
  }

  look();
  // Timers stand still while a phone sleeps.
  const stopWatching = onAppStateChange((state) => state === 'active' && look());
  return () => {
    cancel();
    stopWatching();
  };
}
