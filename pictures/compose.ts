import { grid, picture, pictureAside, shapeOf, silhouetteBody, svg } from './drawings';
import { archway, landscape, orbit, podium, wallpaper } from './layouts';
import { moodNamed } from './moods';
import { seededRandom } from './random';
import { paints, sky } from './scenery';

const frame = { width: 960, height: 540 };
const layouts = [landscape, landscape, orbit, archway, podium, wallpaper] as const;

interface WideOrder {
  /** One to four names, the hero first. */
  drawings: readonly string[];
  mood: string;
}

/** A picture inside an article or over a category. Equal orders give equal pictures. */
export function drawWide({ drawings, mood: moodName }: WideOrder): Promise<Buffer> {
  const [hero, ...companions] = drawings;
  if (!hero) throw new Error('A picture needs at least one drawing.');
  const mood = moodNamed(moodName);
  const random = seededRandom(` ${drawings} ${moodName}`);
  const content = random.pick(layouts)({
    mood,
    frame,
    random,
    unit: frame.height,
    middle: frame.width / 2,
    floor: frame.height * 0.8,
    reach: 0.55,
    hero,
    companions: companions.slice(0, 3),
  });
  return pictureAside(svg(frame.width, frame.height, paints(mood) + sky(frame) + content));
}

/** A shape in white, to be tinted. */
export const drawSilhouette = (name: string, size: number): Buffer =>
  picture(svg(size, size, shapeOf(silhouetteBody(name), '#fff'), `0 0 ${grid} ${grid}`))
    .render()
    .asPng();
