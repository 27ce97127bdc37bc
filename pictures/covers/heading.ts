import { contrast, groundFor, mixed } from '../colours';
import { type Face, poster } from '../faces';
import type { Mood } from '../moods';
import type { Random } from '../random';
import { rectangle } from '../staging';
import { drawTitle, setTitle } from './title';

export const frame = { width: 480, height: 720 };
const { width, height } = frame;
const margin = 34;
export const middle = width / 2;
/** Of the serif: 14 points on a card. */
const smallest = 56;

export interface Cover {
  title: string;
  mood: Mood;
  random: Random;
  hero: string;
  companions: string[];
}

export type Composition = (cover: Cover) => string;

export const whole = (fill: string) => rectangle(0, 0, width, height, fill);

interface Heading {
  face: Face;
  /** Wished for; it is deepened until the title stands out from it. */
  ground: string;
  ink?: string;
  largest?: number;
  room?: number;
  centred?: boolean;
}

/** The title at the top, the ground that it needs, and where the picture may begin. */
export function heading(
  { title }: Cover,
  { face: wished, ground: plain, ink, largest = 92, room: high = 262, centred }: Heading,
) {
  const room = { width: width - margin * 2, height: high, largest };
  const wide = setTitle(title, wished, room);
  // The serif needs more room: a long title is set in the narrow face.
  const face = wide.size < smallest ? poster : wished;
  const set = face === wished ? wide : setTitle(title, face, room);
  const colour = ink ?? (contrast('#ffffff', plain) > 2.6 ? '#ffffff' : mixed(plain, '#1B1030', 0.86));
  return {
    ground: groundFor(colour, plain),
    bottom: margin + set.height,
    title: drawTitle(set, face, { x: centred ? middle : margin, y: margin, colour, centred }),
  };
}

/** Keeps what is drawn away from the title. */
export const below = (bottom: number, content: string) =>
  `<clipPath id="below">${rectangle(0, bottom + 14, width, height, '#000')}</clipPath><g clip-path="url(#below)">${content}</g>`;
