import { View, type ViewStyle } from 'react-native';
import { prefersReducedMotion } from '@/platform/access/reducedMotion';
import type { BreathingProps } from './breath';

/** Grows a little and shrinks again, for as long as it is there. */
export function Breathing({ ms, to, style, children }: BreathingProps) {
  return <View style={[style, !prefersReducedMotion() && breathing(ms, to)]}>{children}</View>;
}

// The browser moves it by itself, beside the app's scripts.
const breathing = (ms: number, to: number) =>
  ({
    animationKeyframes: { from: { transform: 'scale(1)' }, to: { transform: `scale(${to})` } },
    animationDuration: `${ms}ms`,
    animationDirection: 'alternate',
    animationIterationCount: 'infinite',
    animationTimingFunction: 'ease-in-out',
  }) as ViewStyle;
