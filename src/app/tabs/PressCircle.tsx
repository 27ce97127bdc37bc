import { useEffect, useState } from 'react';
import { Animated } from 'react-native';
import { type Timeline, useTimeline } from '@/ui/timeline';

export interface PressedPlace {
  x: number;
  y: number;
  radius: number;
}

/** A soft circle that grows under the finger and fades when it lifts. */
export function PressCircle({ place, isDark }: { place: PressedPlace | undefined; isDark: boolean }) {
  const [shown, setShown] = useState<PressedPlace | undefined>();
  const motion = useTimeline(growing, { waits: true });
  if (place && place !== shown) setShown(place);

  useEffect(() => {
    let isCurrent = true;
    if (place) void motion.play(growing);
    else {
      void motion.play(fading).then((hasFaded) => {
        if (hasFaded && isCurrent) setShown(undefined);
      });
    }
    return () => {
      isCurrent = false;
    };
  }, [place, motion]);

  if (!shown) return null;
  const { x, y, radius } = shown;
  return (
    <Animated.View
      style={[
        {
          position: 'absolute',
          left: x - radius,
          top: y - radius,
          width: 2 * radius,
          height: 2 * radius,
          borderRadius: radius,
          pointerEvents: 'none',
          backgroundColor: isDark ? 'rgba(255,255,255,0.08)' : 'rgba(0,0,0,0.06)',
        },
        motion.styles.circle,
      ]}
    />
  );
}

const growing: Timeline<'circle'> = {
  circle: { opacity: { from: 0, to: 1, ms: 500 }, scale: { from: 0, to: 1, ms: 500 } },
};
const fading: Timeline<'circle'> = {
  circle: { opacity: { to: 0, ms: 200 }, scale: { to: 0, ms: 200 } },
};
