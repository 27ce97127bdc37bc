import { Animated, Easing, StyleSheet } from 'react-native';
import { useTheme } from '@/ui/look/theme';
import { type Move, useTimeline } from '@/ui/motion/timeline';

interface HaloProps {
  color: string;
  diameter: number;
  /** Ms until it begins to breathe. */
  at: number;
}

const halfBreath = 1100;

/** A disc of light that breathes behind a badge. */
export function Halo({ color, diameter, at }: HaloProps) {
  const { isDark } = useTheme();
  const { styles: moving } = useTimeline({
    halo: {
      opacity: { first: [{ from: 0.16, to: 0.16, at, isCalm: true }], endless: swing(0.34, 0.16) },
      scale: { first: [{ from: 1, to: 1, at }], endless: swing(1.13, 1) },
    },
  });
  const round = { width: diameter, height: diameter, borderRadius: diameter / 2 };
  const rim = isDark ? 'rgba(255, 255, 255, 0.08)' : 'rgba(0, 0, 0, 0.06)';
  return (
    <Animated.View style={[styles.disc, round, { backgroundColor: color, borderColor: rim }, moving.halo]} />
  );
}

const swing = (...stops: number[]): readonly Move[] =>
  stops.map((to) => ({ to, ms: halfBreath, ease: Easing.inOut(Easing.quad) }));

const styles = StyleSheet.create({ disc: { position: 'absolute', borderWidth: 1 } });
