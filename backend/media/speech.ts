import { execFile } from 'node:child_process';
import { join } from 'node:path';
import { promisify } from 'node:util';
import type { Language } from '../contract/common';

export type Speak = (text: string, language: Language) => Promise<Buffer>;

const voices: Record<Language, string> = { en: 'en-us', es: 'es' };

const run = promisify(execFile);
const longest = 64 * 1024 * 1024;

const speak: Speak = async (text, language) => {
  const speaking = run(process.execPath, [join(__dirname, 'speak.mjs')], {
    encoding: 'buffer',
    maxBuffer: longest,
  });
  // When the process ends early, its exit says why; the broken pipe does not.
  speaking.child.stdin?.on('error', () => {}).end(JSON.stringify({ voice: voices[language], text }));
  return (await speaking).stdout;
};

/** The voice is a package that the server can do without: then no article has audio. */
export function findVoice(): Speak | undefined {
  try {
    require.resolve('espeak-ng');
    return speak;
  } catch {
    return undefined;
  }
}
