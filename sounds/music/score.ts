import { seededRandom } from '../../pictures/random';
import type { Note, Voice } from '../instruments';
import type { Player } from './players';

interface Sound {
  /** The same object when the same note comes again. */
  voice: Voice;
  at: number;
  loudness: number;
}

/** What one player does through a whole piece, given the length of a bar in seconds. */
export type Line = (bar: number) => Sound[];

/** People play neither quite on time nor always as loud. */
function human(seed: string) {
  const random = seededRandom(seed);
  return { late: () => random.between(0, 0.008), loudness: () => random.between(0.82, 1) };
}

const barsOf = (text: string) => text.split('|').map((bar) => bar.trim().split(/\s+/));

/**
 * Bars are parted by `|`, and the tokens of a bar share its time evenly: `E5` is a note, `C4+E4` are notes together,
 * `-` lets the last ones go on, `.` is a rest. With a pedal every note rings to the end of its bar.
 */
export const line =
  (player: Player, text: string, { pedal = false } = {}): Line =>
  (bar) => {
    const { late, loudness } = human(text);
    const notes: { names: Note[]; at: number; seconds: number }[] = [];
    for (const [index, tokens] of barsOf(text).entries()) {
      const step = bar / tokens.length;
      for (const [position, token] of tokens.entries()) {
        const last = notes.at(-1);
        const at = index * bar + position * step;
        const seconds = pedal ? bar - position * step : step;
        if (token === '-' && last) last.seconds += pedal ? 0 : step;
        else if (token !== '.') notes.push({ names: token.split('+') as Note[], at, seconds });
      }
    }
    const voices = new Map<string, Voice>();
    return notes.flatMap(({ names, at, seconds }) =>
      names.map((name) => {
        const key = `${name} ${seconds.toFixed(3)}`;
        const voice = voices.get(key) ?? player(name, seconds);
        voices.set(key, voice);
        return { voice, at: at + late(), loudness: loudness() };
      }),
    );
  };

/**
 * Breaks the chord of each bar into single notes. The numbers of a pattern count its notes from below and go on an
 * octave higher; patterns take turns.
 */
export function broken(chords: string, patterns: readonly string[]): string {
  const bars = barsOf(chords).map(([chord = ''], index) => {
    const notes = chord.split('+');
    return (patterns[index % patterns.length] ?? '').replace(/\d+/g, (number) => {
      const note = notes[(Number(number) - 1) % notes.length] ?? '';
      return `${note[0]}${Number(note[1]) + Math.floor((Number(number) - 1) / notes.length)}`;
    });
  });
  return bars.join('|');
}

/**
 * The order names the pattern of each bar by a letter, with `.` for a silent bar. In a pattern `x` is a beat, `o` a
 * soft one, `.` none.
 */
export const beats =
  (voice: Voice, order: string, patterns: Record<string, string>): Line =>
  (bar) => {
    const { late, loudness } = human(order);
    return [...order.replaceAll(' ', '')].flatMap((name, index) => {
      const steps = patterns[name]?.split(' ') ?? [];
      return steps.flatMap((step, position) => {
        const at = (index + position / steps.length) * bar + late();
        return step === '.' ? [] : [{ voice, at, loudness: loudness() * (step === 'o' ? 0.45 : 1) }];
      });
    });
  };
