import { isProduction } from './settings';

type Entry = { what: string; detail?: unknown };

declare global {
  var deviceLog: Entry[] | undefined;
}

/** In a browser, records what a phone would have done. People and tests can read it in `deviceLog`. */
export function noteOnDevice(what: string, detail?: unknown) {
  if (isProduction) return;
  globalThis.deviceLog ??= [];
  globalThis.deviceLog.push({ what, detail });
}
