import { View } from 'react-native';
import { size } from '@/ui/look/device';
import { themedStyles, useTheme } from '@/ui/look/theme';
import { Shimmer, ShimmerBlock } from '@/ui/motion/Shimmer';
import { cardFrame } from './GradientCard';

export function DailyReadingBannerSkeleton() {
  const s = styles(useTheme());
  return (
    <Shimmer style={s.frame}>
      <View style={s.texts}>
        <View style={s.title}>
          {titleBars.map((width) => (
            <ShimmerBlock key={width} style={[s.bar, { width }]} />
          ))}
        </View>
        <View style={s.action}>
          <ShimmerBlock style={s.actionText} />
          <ShimmerBlock style={s.arrow} />
        </View>
      </View>
      <ShimmerBlock style={s.cover} />
    </Shimmer>
  );
}

const titleBars = size({ phone: [130, 110, 90], tablet: [180, 120] });

const styles = themedStyles((theme) => ({
  frame: {
    ...cardFrame,
    flexDirection: 'row',
    justifyContent: 'space-between',
    marginTop: size({ phone: 20, tablet: 0 }),
    padding: 22,
    borderWidth: 2,
    borderColor: theme.skeleton,
  },
  texts: { justifyContent: 'space-between' },
  title: { gap: 6 },
  bar: { height: 25, borderRadius: 6 },
  action: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  actionText: { width: 70, height: 16, borderRadius: 6 },
  arrow: { width: 14, height: 14, borderRadius: 7 },
  cover: { width: 110, height: 170, borderRadius: 12 },
}));
