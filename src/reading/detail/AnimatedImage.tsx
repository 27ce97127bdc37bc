import { Animated, StyleSheet, useWindowDimensions } from 'react-native';
import type { MediaSpecs } from '@/navigation/routes';
import { themedStyles, useTheme } from '@/ui/look/theme';
import type { useTimeline } from '@/ui/motion/timeline';
import { RemoteImage } from '@/ui/pictures/RemoteImage';
import { coverAtRest, leftOfCover, spareSides } from './flight';

interface AnimatedImageProps {
  mediaSpecs: MediaSpecs;
  motion: ReturnType<typeof useTimeline<'cover' | 'picture'>>['styles'];
}

/** The article's cover, which flies in from where it was tapped. */
export function AnimatedImage({ mediaSpecs, motion }: AnimatedImageProps) {
  const s = styles(useTheme());
  const left = leftOfCover(useWindowDimensions().width);
  const spare = -spareSides(mediaSpecs);
  const { imageUri } = mediaSpecs;
  return (
    <Animated.View style={[s.cover, { left }, motion.cover]}>
      <Animated.View style={[s.picture, { left: spare, right: spare }, motion.picture]}>
        {imageUri.trim() !== '' && (
          <RemoteImage uri={imageUri} priority="high" style={StyleSheet.absoluteFill} />
        )}
      </Animated.View>
    </Animated.View>
  );
}

const styles = themedStyles((theme) => ({
  cover: {
    position: 'absolute',
    ...coverAtRest,
    overflow: 'hidden',
    backgroundColor: theme.skeleton,
    boxShadow: '0 8px 24px rgba(0, 0, 0, 0.25)',
  },
  picture: { position: 'absolute', top: 0, bottom: 0 },
}));
