import { StyleSheet, View } from 'react-native';
import { size } from '@/ui/look/device';
import { ShimmerBlock } from '@/ui/motion/Shimmer';

/** Where the title and the description of a row will stand. */
export function HeadingPlaceholder() {
  return (
    <View style={styles.bars}>
      <ShimmerBlock style={styles.title} />
      <ShimmerBlock style={styles.description} />
    </View>
  );
}

const styles = StyleSheet.create({
  bars: { gap: 12, marginHorizontal: 20, marginBottom: 16 },
  title: {
    maxWidth: '100%',
    width: size({ phone: 300, tablet: 350 }),
    height: size({ phone: 24, tablet: 26 }),
    borderRadius: 6,
  },
  description: {
    width: size({ phone: 200, tablet: 250 }),
    height: size({ phone: 14, tablet: 16 }),
    borderRadius: 6,
  },
});
