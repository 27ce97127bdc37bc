import type { Animated } from 'react-native';

/** How far the user scrolls before the bar begins to show, and until it stands. */
export const barAppears = 50;
const barStands = 100;

/** The look of the bar at each place of the page. */
export function headerLook(scrollY: Animated.Value) {
  const between = (from: number, to: number) =>
    scrollY.interpolate({
      inputRange: [barAppears, barStands],
      outputRange: [from, to],
      extrapolate: 'clamp',
    });
  return { opacity: between(0, 1), translateY: between(-50, 0) };
}
