import type { ReactNode } from 'react';
import { StyleSheet, View, type ViewProps, type ViewStyle } from 'react-native';
import { unspoken } from '@/platform/accessible';
import { prefersReducedMotion } from '@/platform/reducedMotion';
import { themedStyles, useTheme } from '../look/theme';

/** Placeholders of what is loading; one light sweeps over all of its blocks. */
export function Shimmer({ children, ...props }: ViewProps & { children: ReactNode }) {
  return (
    <View {...props} {...unspoken}>
      {children}
    </View>
  );
}

/** One grey block inside a `Shimmer`. */
export function ShimmerBlock({ style, children }: Pick<ViewProps, 'style' | 'children'>) {
  const s = styles(useTheme());
  return (
    <View style={[s.block, style, { overflow: 'hidden' }]}>
      {!prefersReducedMotion() && <View style={s.light} />}
      {children}
    </View>
  );
}

const styles = themedStyles(({ skeleton, skeletonHighlight }) => ({
  block: { backgroundColor: skeleton },
  // The browser moves it by itself, beside the app's scripts.
  light: {
    ...StyleSheet.absoluteFill,
    backgroundImage: `linear-gradient(90deg, ${skeleton}, ${skeletonHighlight}, ${skeleton})`,
    animationKeyframes: { from: { transform: 'translateX(-100%)' }, to: { transform: 'translateX(100%)' } },
    animationDuration: '1s',
    animationIterationCount: 'infinite',
    animationTimingFunction: 'linear',
  } as ViewStyle,
}));
