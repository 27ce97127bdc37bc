import { deflateSync } from 'node:zlib';

/** Red, green and blue as far as they are seen, the opacity, and on how many pixels they are. */
type Colour = [red: number, green: number, blue: number, alpha: number, count: number];

const parts = [0, 1, 2, 3] as const;
const mostColours = 256;

interface Box {
  colours: Colour[];
  mean: number[];
  /** Along which part the colours differ most, and how much they do altogether. */
  widest: 0 | 1 | 2 | 3;
  error: number;
}

function boxOf(colours: Colour[]): Box {
  let count = 0;
  const [sums, squares] = [
    [0, 0, 0, 0],
    [0, 0, 0, 0],
  ];
  for (const colour of colours) {
    count += colour[4];
    for (const part of parts) {
      sums[part] = (sums[part] ?? 0) + colour[part] * colour[4];
      squares[part] = (squares[part] ?? 0) + colour[part] ** 2 * colour[4];
    }
  }
  const mean = sums.map((sum) => sum / count);
  const errors = parts.map((part) => (squares[part] ?? 0) - (mean[part] ?? 0) ** 2 * count);
  const largest = Math.max(...errors);
  return { colours, mean, widest: parts[errors.indexOf(largest)] ?? 0, error: largest };
}

/** Splits the colours that differ most, until there are as many groups as a palette holds. */
function groupsOf(colours: Colour[]): Box[] {
  const boxes = [boxOf(colours)];
  while (boxes.length < mostColours) {
    const worst = boxes.reduce((one, other) => (other.error > one.error ? other : one));
    if (worst.error < 0.5) break;
    const border = worst.mean[worst.widest] ?? 0;
    const [low, high]: [Colour[], Colour[]] = [[], []];
    for (const colour of worst.colours) (colour[worst.widest] <= border ? low : high).push(colour);
    if (!low.length || !high.length) break;
    boxes.splice(boxes.indexOf(worst), 1, boxOf(low), boxOf(high));
  }
  return boxes;
}

const checks = Uint32Array.from({ length: 256 }, (_, byte) => {
  let check = byte;
  for (let bit = 0; bit < 8; bit++) check = check & 1 ? (check >>> 1) ^ 0xedb88320 : check >>> 1;
  return check;
});

function chunk(name: string, content: Buffer): Buffer {
  const body = Buffer.concat([Buffer.from(name, 'latin1'), content]);
  let check = 0xffffffff;
  for (const byte of body) check = (checks[(check ^ byte) & 255] ?? 0) ^ (check >>> 8);
  const [length, end] = [Buffer.alloc(4), Buffer.alloc(4)];
  length.writeUInt32BE(content.length);
  end.writeUInt32BE((check ^ 0xffffffff) >>> 0);
  return Buffer.concat([length, body, end]);
}

interface Pixels {
  width: number;
  height: number;
  /** Four bytes each; the colours are multiplied with the opacity. */
  pixels: Uint8Array;
}

/** A file of less than half the usual size: it names 256 colours once, and each pixel is one of them. */
export function smallPng({ width, height, pixels }: Pixels): Buffer {
  const words = new Uint32Array(pixels.buffer.slice(pixels.byteOffset, pixels.byteOffset + pixels.length));
  const known = new Map<number, Colour>();
  for (const word of words) {
    const colour = known.get(word);
    if (colour) colour[4]++;
    else known.set(word, [word & 255, (word >>> 8) & 255, (word >>> 16) & 255, word >>> 24, 1]);
  }
  const groups = groupsOf([...known.values()]);
  const palette = groups.map(({ mean }) => mean);
  const indices = new Map(groups.flatMap(({ colours }, index) => colours.map((colour) => [colour, index])));
  const rows = Buffer.alloc((width + 1) * height);
  const named = new Map([...known].map(([word, colour]) => [word, indices.get(colour) ?? 0]));
  for (let at = 0; at < words.length; at++) {
    rows[at + Math.floor(at / width) + 1] = named.get(words[at] ?? 0) ?? 0;
  }

  const head = Buffer.alloc(13);
  head.writeUInt32BE(width, 0);
  head.writeUInt32BE(height, 4);
  head.set([8, 3, 0, 0, 0], 8);
  const plain = palette.flatMap(([red = 0, green = 0, blue = 0, alpha = 0]) =>
    [red, green, blue].map((part) => (alpha ? Math.min(255, Math.round((part * 255) / alpha)) : 0)),
  );
  return Buffer.concat([
    Buffer.from([137, 80, 78, 71, 13, 10, 26, 10]),
    chunk('IHDR', head),
    chunk('PLTE', Buffer.from(plain)),
    chunk('tRNS', Buffer.from(palette.map(([, , , alpha = 0]) => Math.round(alpha)))),
    chunk('IDAT', deflateSync(rows, { level: 9 })),
    chunk('IEND', Buffer.alloc(0)),
  ]);
}
