import { StyleSheet, View } from 'react-native';
import { size } from '@/ui/look/device';
import { Shimmer, ShimmerBlock } from '@/ui/motion/Shimmer';

const lines = size({ phone: ['100%', '95%', '90%', '85%', '75%'], tablet: ['90%', '90%', '75%'] } as const);

export function BookInfoSkeleton() {
  return (
    <Shimmer>
      <ShimmerBlock style={styles.title} />
      <View style={styles.chips}>
        <ShimmerBlock style={styles.chip} />
        <ShimmerBlock style={styles.chip} />
        <ShimmerBlock style={styles.chip} />
      </View>
      <ShimmerBlock style={styles.heading} />
      <View style={styles.lines}>
        {lines.map((width, place) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: the lines never change
          <ShimmerBlock key={place} style={[styles.line, { width }]} />
        ))}
      </View>
    </Shimmer>
  );
}

const styles = StyleSheet.create({
  title: {
    alignSelf: 'center',
    maxWidth: '100%',
    width: size({ phone: 300, tablet: 600 }),
    height: size({ phone: 28, tablet: 32 }),
    borderRadius: 12,
  },
  chips: {
    flexDirection: 'row',
    justifyContent: 'center',
    gap: size({ phone: 16, tablet: 20 }),
    marginVertical: 20,
  },
  chip: {
    width: size({ phone: 80, tablet: 120 }),
    height: size({ phone: 30, tablet: 36 }),
    borderRadius: 12,
  },
  heading: {
    width: size({ phone: 200, tablet: 250 }),
    height: size({ phone: 24, tablet: 26 }),
    marginBottom: 14,
    borderRadius: 12,
  },
  lines: { maxWidth: 720, gap: size({ phone: 6, tablet: 12 }) },
  line: { height: 16, borderRadius: 8 },
});
