import { pictureAside, svg } from '../drawings';
import { novel, poster } from '../faces';
import { moodNamed } from '../moods';
import { seededRandom } from '../random';
import { paints } from '../scenery';
import { compositions } from './compositions';
import { frame } from './heading';

interface CoverOrder {
  title: string;
  drawings: readonly string[];
  mood: string;
  /** Neighbours in this order look different. */
  number: number;
}

/** An article's cover, with its title like a book's. The bottom right corner holds nothing: the app puts its marks there. */
export function drawCover({ title, drawings, mood: moodName, number }: CoverOrder): Promise<Buffer> {
  const [hero, ...companions] = drawings;
  if (!hero) throw new Error('A cover needs at least one drawing.');
  const mood = moodNamed(moodName);
  const compose = compositions[number % compositions.length] ?? compositions[0];
  const random = seededRandom(`${drawings} ${moodName}`);
  const content = compose({ title, mood, random, hero, companions });
  return pictureAside(svg(frame.width, frame.height, paints(mood) + content), [poster, novel]);
}
