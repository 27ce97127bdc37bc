import { grid, picture, shapeOf, silhouetteBody, svg } from './drawings';
import { archway, type Layout, landscape, orbit, podium, type Scene, wallpaper } from './layouts';
import { moodNamed } from './moods';
import { seededRandom } from './random';
import { type Frame, paints, sky } from './scenery';

interface Order {
  /** One to four names, the hero first. */
  drawings: readonly string[];
  mood: string;
  /** Equal seeds give equal pictures. */
  seed: string | number;
  width?: number;
  height?: number;
}

type Stage = Pick<Scene, 'unit' | 'floor' | 'reach' | 'calm'>;

function draw(
  { drawings, mood: moodName, seed }: Order,
  frame: Frame,
  stage: Stage,
  layouts: readonly [Layout, ...Layout[]],
) {
  const [hero, ...companions] = drawings;
  if (!hero) throw new Error('A picture needs at least one drawing.');
  const mood = moodNamed(moodName);
  const random = seededRandom(`${seed} ${drawings} ${moodName}`);
  const layout = random.pick(layouts);
  const content = layout({
    mood,
    frame,
    random,
    middle: frame.width / 2,
    hero,
    companions: companions.slice(0, 3),
    ...stage,
  });
  return picture(svg(frame.width, frame.height, paints(mood) + sky(frame) + content))
    .render()
    .asPng();
}

const everyLayout = [landscape, landscape, orbit, archway, podium, wallpaper] as const;

/** An article's cover. The subject stands in the middle, so that a wide strip of it still shows it. */
export const drawCover = ({ width = 480, height = 720, ...order }: Order): Buffer =>
  draw(order, { width, height }, { unit: width, floor: height * 0.7, reach: 0.33, calm: false }, everyLayout);

/** A picture inside an article or over a category. */
export const drawWide = ({ width = 960, height = 540, ...order }: Order): Buffer =>
  draw(
    order,
    { width, height },
    { unit: height, floor: height * 0.8, reach: 0.55, calm: false },
    everyLayout,
  );

/** A collection's card, whose top belongs to the title. */
export const drawSquare = ({ width = 560, height = 560, ...order }: Order): Buffer =>
  draw(order, { width, height }, { unit: width * 0.78, floor: height * 0.87, reach: 0.46, calm: true }, [
    landscape,
    podium,
  ]);

/** A shape in white, to be tinted. */
export const drawSilhouette = (name: string, size: number): Buffer =>
  picture(svg(size, size, shapeOf(silhouetteBody(name), '#fff'), `0 0 ${grid} ${grid}`))
    .render()
    .asPng();
