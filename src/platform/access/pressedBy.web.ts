import type { GestureResponderEvent } from 'react-native';
import type { PressedBy } from './pressedBy.types';

/** A browser reports a touch as a click, counts those of a mouse, and has no native event for some keys. */
export function pressedBy(event: GestureResponderEvent): PressedBy {
  const { detail = 0, pointerType }: Partial<PointerEvent> =
    (event as { nativeEvent?: object }).nativeEvent ?? {};
  return { isTouch: detail > 0, isSecondClick: pointerType === 'mouse' ? detail > 1 : undefined };
}
