import { StyleSheet, View } from 'react-native';
import { size } from '@/ui/look/device';
import { Shimmer, ShimmerBlock } from '@/ui/motion/Shimmer';
import { placeSide, rowLook } from './RankingItem';

export const RankingListSkeleton = () => (
  <Shimmer>
    {Array.from({ length: 10 }, (_, place) => (
      // biome-ignore lint/suspicious/noArrayIndexKey: they are all alike
      <View key={place} style={rowLook}>
        <ShimmerBlock style={styles.place} />
        <ShimmerBlock style={styles.picture} />
        <ShimmerBlock style={styles.name} />
        <ShimmerBlock style={styles.xp} />
      </View>
    ))}
  </Shimmer>
);

const pictureSide = size({ phone: 48, tablet: 56 });
const barHeight = size({ phone: 18, tablet: 22 });

const styles = StyleSheet.create({
  place: {
    width: placeSide,
    height: placeSide,
    marginLeft: size({ phone: 26, tablet: 36 }),
    borderRadius: placeSide / 2,
  },
  picture: { width: pictureSide, height: pictureSide, borderRadius: pictureSide / 2 },
  name: { flex: 1, height: barHeight, borderRadius: 8 },
  xp: { width: size({ phone: 70, tablet: 80 }), height: barHeight, borderRadius: 8 },
});
