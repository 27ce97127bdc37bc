import type { TextStyle } from 'react-native';
import { serif } from '@/platform/device/serif';
import { size } from '@/ui/look/device';

/** Between the text and the edges of a page that is narrower than a line may be. */
export const pageInset = size({ phone: 20, tablet: 24 });

/** A line this many times as wide as its type is high holds about 65 characters. */
const lineLength = 34;

export const measureOf = (textSize: number) => Math.round(textSize * lineLength);

/** What holds text: as wide as the page, but never wider than the eye can follow. */
export const columnOf = (textSize: number) =>
  ({
    width: '100%',
    maxWidth: measureOf(textSize) + 2 * pageInset,
    paddingHorizontal: pageInset,
    alignSelf: 'center',
  }) as const;

/** The face of a text; its line height is a factor of its size. */
export const typeOf = (fontSize: number, lineHeight: number): TextStyle => ({
  fontFamily: serif,
  fontSize,
  lineHeight: fontSize * lineHeight,
});
