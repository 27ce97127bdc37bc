import { StyleSheet, View } from 'react-native';
import { unspoken } from '@/platform/access/accessible';
import { useDeviceType } from '../look/device';
import { Breathing } from '../motion/Breathing';

interface RingsProps {
  color: string;
  /** How long a breath takes. */
  breathMs: number;
  /** How wide the rings are, in parts of the screen's shorter side. */
  sizes?: readonly number[];
  /** How far down the middle lies. */
  top?: `${number}%`;
  /** Of the innermost; the others are the fainter the wider they are. */
  opacity?: number;
}

/** Rings that spread from a point behind a page and breathe. */
export function Rings({
  color,
  breathMs,
  sizes = [0.62, 1.02, 1.42, 1.82, 2.22],
  top = '50%',
  opacity = 0.3,
}: RingsProps) {
  const { shortest } = useDeviceType();
  return (
    <View style={styles.layer} {...unspoken}>
      <Breathing ms={breathMs} to={1.12} style={[styles.middle, { top }]}>
        {sizes.map((part, index) => {
          const side = shortest * part;
          const place = { width: side, height: side, marginLeft: -side / 2, marginTop: -side / 2 };
          const look = { borderRadius: side, borderColor: color, opacity: opacity * (1 - index / 7) };
          return <View key={part} style={[styles.ring, place, look]} />;
        })}
      </Breathing>
    </View>
  );
}

const styles = StyleSheet.create({
  layer: { ...StyleSheet.absoluteFill, overflow: 'hidden', pointerEvents: 'none' },
  middle: { position: 'absolute', left: '50%' },
  ring: { position: 'absolute', borderWidth: 2 },
});
