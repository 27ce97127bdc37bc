import { StyleSheet, View } from 'react-native';
import { Shimmer, ShimmerBlock } from '@/ui/motion/Shimmer';
import { HeadingPlaceholder } from '../rows/HeadingPlaceholder';
import { placeholders } from '../rows/placeholders';
import type { SectionHeadingProps } from '../rows/SectionHeading';
import { categoryCard, gridHeight } from './categoryCard';

export function CategoriesGridSkeleton({ heading }: { heading: SectionHeadingProps }) {
  return (
    <Shimmer style={styles.section}>
      <HeadingPlaceholder {...heading} />
      <View style={styles.columns}>
        {placeholders(4, (column) => (
          <View key={column} style={styles.column}>
            {placeholders(3, (card) => (
              <ShimmerBlock key={card} style={styles.card} />
            ))}
          </View>
        ))}
      </View>
    </Shimmer>
  );
}

const styles = StyleSheet.create({
  section: { marginTop: 24 },
  columns: { flexDirection: 'row', gap: 16, height: gridHeight, paddingHorizontal: 20 },
  column: { gap: categoryCard.gap },
  card: { width: categoryCard.width, height: categoryCard.height, borderRadius: 12 },
});
