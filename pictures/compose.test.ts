/** @jest-environment node */
import { drawCover, drawSilhouette, drawSquare } from './compose';
import { picture, svg } from './drawings';
import { moodNamed, moodNames } from './moods';

test.each([
  ['drawing', () => drawCover({ drawings: ['octopus', 'no-such-thing'], mood: 'night', seed: 1 })],
  ['mood', () => drawCover({ drawings: ['octopus'], mood: 'no-such-thing', seed: 1 })],
  ['silhouette', () => drawSilhouette('no-such-thing', 32)],
])('a misspelt %s is named, so that its author finds it', (_, draw) => {
  expect(draw).toThrow('"no-such-thing"');
});

test('a picture stays the same from one start to the next', () => {
  const order = {
    drawings: ['school', 'sushi', 'coin'],
    mood: 'dawn',
    seed: 'history',
    width: 120,
    height: 180,
  };
  expect(drawCover(order).equals(drawCover(order))).toBe(true);
});

const brightness = ([red = 0, green = 0, blue = 0]: Uint8Array) => {
  const linear = (part: number) =>
    part / 255 <= 0.04045 ? part / 255 / 12.92 : ((part / 255 + 0.055) / 1.055) ** 2.4;
  return 0.2126 * linear(red) + 0.7152 * linear(green) + 0.0722 * linear(blue);
};

const contrast = (one: number, other: number) =>
  (Math.max(one, other) + 0.05) / (Math.min(one, other) + 0.05);

test.each(moodNames)('the large title of a collection can be read on "%s"', (mood) => {
  const side = 130;
  const title = brightness(Buffer.from(moodNamed(mood).title.slice(1), 'hex'));
  const contrasts = ['sun', 'castle', 'musical-notes', 'rocket'].flatMap((companion, seed) => {
    const drawn = drawSquare({ drawings: ['giraffe', companion], mood, seed, width: side, height: side });
    const image = `<image width="${side}" height="${side}" xlink:href="data:image/png;base64,${drawn.toString('base64')}"/>`;
    const pixels = picture(svg(side, side, image)).render().pixels;
    // Two lines of the title, from an inset of 16 of the card's 260 points on.
    return Array.from({ length: side * 0.32 }, (_, row) =>
      Array.from({ length: side }, (_, column) => {
        const at = (row * side + column) * 4;
        return contrast(title, brightness(pixels.subarray(at, at + 3)));
      }),
    ).flat();
  });
  expect(Math.min(...contrasts)).toBeGreaterThan(3);
});
