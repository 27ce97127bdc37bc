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

/** The colour for texts on a faint tint of itself. */
export const onOwnTint = (colour: string, isDark: boolean) => lightenDarken(colour, isDark ? 50 : -90);
