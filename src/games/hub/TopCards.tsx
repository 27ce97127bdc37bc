import type { ReactNode } from 'react';
import { Animated, StyleSheet, Text, View } from 'react-native';
import { GradientCard, grounds } from '@/catalogue/home/GradientCard';
import { t } from '@/i18n/i18n';
import { navigateRoot } from '@/navigation/rootNavigation';
import { size } from '@/ui/look/device';
import { AppColors } from '@/ui/look/palette';
import { useTheme } from '@/ui/look/theme';
import { type Timeline, useTimeline } from '@/ui/motion/timeline';
import { Picture } from '@/ui/pictures/Picture';
import { display } from '@/ui/text/kinds';
import { titleGrowth } from '@/ui/text/textGrowth';
import { gap } from './hubLook';
import { useUnseenPrizes } from './useUnseenPrizes';

/** The weekly league and the album of prizes, which every game feeds. */
export function TopCards() {
  const { isDark } = useTheme();
  const [left, right] = isDark ? [grounds.amber, grounds.violet] : [grounds.violet, grounds.amber];
  return (
    <View style={styles.row}>
      <WeeklyChampionship ground={left} />
      <PrizeShowcase ground={right} />
    </View>
  );
}

type Ground = (typeof grounds)[keyof typeof grounds];

const WeeklyChampionship = ({ ground }: { ground: Ground }) => (
  <TopCard
    ground={ground}
    picture={require('@assets/games/champion.png')}
    title={t('games.weeklyChampionship.title')}
    hint={t('games.weeklyChampionship.accessibility.hint')}
    onPress={() => navigateRoot('WeeklyRankingScreen')}
  />
);

function PrizeShowcase({ ground }: { ground: Ground }) {
  const hasUnseen = useUnseenPrizes();
  const title = t('games.prizeShowcase.title');
  return (
    <TopCard
      ground={ground}
      picture={require('@assets/games/album.png')}
      title={title}
      label={hasUnseen ? `${title}. ${t('games.prizeShowcase.accessibility.newItems')}` : title}
      hint={t('games.prizeShowcase.accessibility.hint')}
      onPress={() => navigateRoot('PrizeShowcaseScreen')}
    >
      {hasUnseen && <UnseenMark />}
    </TopCard>
  );
}

interface TopCardProps {
  ground: Ground;
  picture: number;
  title: string;
  label?: string;
  hint: string;
  onPress: () => void;
  children?: ReactNode;
}

const TopCard = ({ ground, picture, title, label = title, hint, onPress, children }: TopCardProps) => (
  <GradientCard ground={ground} onPress={onPress} spoken={{ label, hint }} style={styles.card}>
    <Picture source={picture} style={styles.picture} />
    <Text numberOfLines={2} style={[styles.title, { color: ground.ink }]} {...titleGrowth}>
      {title}
    </Text>
    {children}
  </GradientCard>
);

function UnseenMark() {
  const { styles: moving } = useTimeline(pulsing);
  return <Animated.View style={[styles.mark, moving.mark]} />;
}

const pulsing: Timeline<'mark'> = {
  mark: {
    scale: { first: [{ from: 0, to: 1, ms: 400 }], endless: [1.2, 1].map((to) => ({ to, ms: 800 })) },
  },
};

const pictureSide = size({ phone: 92, small: 80, tablet: 120 });

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap },
  card: {
    flex: 1,
    minHeight: 0,
    marginHorizontal: 0,
    marginBottom: 0,
    paddingVertical: 14,
    paddingHorizontal: 10,
    ...size({
      phone: { alignItems: 'center', gap: 8 },
      tablet: { flexDirection: 'row', alignItems: 'center', gap: 20, paddingHorizontal: 24 },
    }),
  },
  picture: { width: pictureSide, height: pictureSide },
  title: {
    flexShrink: 1,
    textAlign: size({ phone: 'center', tablet: 'left' }),
    ...display,
    fontSize: size({ phone: 17, small: 16, tablet: 26 }),
    lineHeight: size({ phone: 21, small: 20, tablet: 32 }),
  },
  mark: {
    position: 'absolute',
    top: 12,
    right: 12,
    width: 16,
    height: 16,
    borderRadius: 8,
    borderWidth: 2,
    borderColor: AppColors.white,
    backgroundColor: '#E5252A',
  },
});
