import type { GestureResponderEvent } from 'react-native';
import type { PressedBy } from './pressedBy.types';

export const pressedBy = ({ nativeEvent }: GestureResponderEvent): PressedBy => ({
  isTouch: nativeEvent.touches !== undefined,
});
