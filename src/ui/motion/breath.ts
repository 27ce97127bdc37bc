import type { ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

export interface BreathingProps {
  /** How long it breathes in, and out again. */
  ms: number;
  /** The size at the height of it. */
  to: number;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}
