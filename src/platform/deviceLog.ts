import { isProduction } from './settings';

type Entry = { what: string; detail?: unknown };

declare global {
  var deviceLog: Entry[] | undefined;
}

/** Browser twins note here what a phone would have done, so that a person or a test can look: `deviceLog`. */
export function noteOnDevice(what: string, detail?: unknown) {
  if (isProduction) return;
  globalThis.deviceLog ??= [];
  globalThis.deviceLog.push({ what, detail });
}
