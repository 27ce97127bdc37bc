import { StyleSheet, View } from 'react-native';
import { Shimmer, ShimmerBlock } from '@/ui/motion/Shimmer';
import { rewardSizes } from './rewardSizes';

export const EventRewardsTimelineSkeleton = () => (
  <Shimmer style={styles.area}>
    <View style={styles.header}>
      <ShimmerBlock style={styles.title} />
      <ShimmerBlock style={styles.points} />
    </View>
    <View style={styles.cards}>
      {[0, 1, 2, 3].map((card) => (
        <ShimmerBlock key={card} style={styles.card} />
      ))}
    </View>
  </Shimmer>
);

const { inset, card, way } = rewardSizes;

const styles = StyleSheet.create({
  area: { gap: 16, paddingHorizontal: inset },
  header: { flexDirection: 'row', justifyContent: 'space-between' },
  title: { width: 180, height: 28, borderRadius: 8 },
  points: { width: 84, height: 36, borderRadius: 18 },
  cards: { flexDirection: 'row', gap: way },
  card: { ...card, flexShrink: 0, borderRadius: 20 },
});
