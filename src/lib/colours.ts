import { clamp } from './numbers';

/** A "#RRGGBB" colour with an opacity from 0 to 1. */
export function withOpacity(colour: string, opacity: number): string {
  const alpha = Math.round(opacity * 255)
    .toString(16)
    .padStart(2, '0');
  return `${colour}${alpha}`;
}

/** Adds to red, green and blue alike; what is no hexadecimal colour stays as it is. */
export function lightenDarken(colour: string, amount: number): string {
  const digits = /^#(?:([0-9a-f]{3})|([0-9a-f]{6}))$/i.exec(colour);
  if (!digits) return colour;
  const pairs = digits[1] ? [...digits[1]].map((digit) => digit + digit) : (digits[2]?.match(/../g) ?? []);
  const parts = pairs.map((pair) =>
    clamp(Number.parseInt(pair, 16) + amount, 0, 255)
      .toString(16)
      .padStart(2, '0'),
  );
  return `#${parts.join('').toUpperCase()}`;
}

/** Leaves so much of red, green and blue of a "#RRGGBB" colour. */
export function darkenHex(colour: string, factor = 0.78): string {
  const pairs = /^#?([0-9a-f]{2})([0-9a-f]{2})([0-9a-f]{2})$/i.exec(colour)?.slice(1);
  if (!pairs) return colour;
  const parts = pairs.map((pair) =>
    clamp(Math.trunc(Number.parseInt(pair, 16) * factor), 0, 255)
      .toString(16)
      .padStart(2, '0'),
  );
  return `#${parts.join('')}`;
}

const lightnessOf = (channel: number) =>
  channel <= 0.04045 ? channel / 12.92 : ((channel + 0.055) / 1.055) ** 2.4;

/** How much white stands out from a "#RRGGBB" colour; texts need 4.5. */
function whiteContrast(colour: string): number {
  const [red = 0, green = 0, blue = 0] = (colour.match(/[0-9a-f]{2}/gi) ?? []).map((pair) =>
    lightnessOf(Number.parseInt(pair, 16) / 255),
  );
  return 1.05 / (0.2126 * red + 0.7152 * green + 0.0722 * blue + 0.05);
}

/** The colour itself, or the nearest darker one on which white texts can be read. */
export function underWhiteText(colour: string): string {
  let factor = 1;
  while (factor > 0 && whiteContrast(darkenHex(colour, factor)) < 4.6) factor -= 0.02;
  return darkenHex(colour, factor);
}

/** The colour for texts on a faint tint of itself. */
export const onOwnTint = (colour: string, isDark: boolean) => lightenDarken(colour, isDark ? 50 : -90);

/** Whether a colour needs a dark ground to be read. */
export function isLight(colour: string): boolean {
  const whole = lightenDarken(colour, 0);
  const [red = 0, green = 0, blue = 0] = [1, 3, 5].map((at) => Number.parseInt(whole.slice(at, at + 2), 16));
  return red * 0.3 + green * 0.59 + blue * 0.11 > 140;
}
