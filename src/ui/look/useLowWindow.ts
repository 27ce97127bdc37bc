import { useWindowDimensions } from 'react-native';

/** A phone held sideways or in split screen lacks the height for pictures and stacks; sideways it has the width instead. */
export function useLowWindow() {
  const { width, height } = useWindowDimensions();
  const isLow = height < 480;
  return { isLow, isSideways: isLow && width > height };
}
