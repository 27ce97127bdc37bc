import { StyleSheet, View, type ViewStyle } from 'react-native';
import { themedStyles, useTheme } from '../look/theme';
import { gleamMs, gleamOf } from './gleamLook';

/** A band in the colour of the page that passes over placeholders: between them it can't be seen. */
export function Gleam() {
  return <View style={styles(useTheme()).gleam} />;
}

const styles = themedStyles(({ background }) => ({
  // The browser moves it by itself, beside the app's scripts.
  gleam: {
    ...StyleSheet.absoluteFill,
    pointerEvents: 'none',
    backgroundImage: `linear-gradient(90deg, ${gleamOf(background).join()})`,
    animationKeyframes: { from: { transform: 'translateX(-100%)' }, to: { transform: 'translateX(100%)' } },
    animationDuration: `${gleamMs}ms`,
    animationIterationCount: 'infinite',
    animationTimingFunction: 'linear',
  } as ViewStyle,
}));
