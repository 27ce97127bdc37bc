import { useEffect, useEffectEvent, useState } from 'react';
import { Animated } from 'react-native';
import { type Timeline, useTimeline } from '@/ui/motion/timeline';

export interface PressedPlace {
  x: number;
  y: number;
  radius: number;
}

/** A soft circle that grows under the finger and fades when it lifts. */
export function PressCircle({ place, isDark }: { place: PressedPlace | undefined; isDark: boolean }) {
  const [shown, setShown] = useState<PressedPlace | undefined>();
  if (place && place !== shown) setShown(place);
  return (
    shown && <Circle place={shown} isPressed={!!place} isDark={isDark} onGone={() => setShown(undefined)} />
  );
}

interface CircleProps {
  place: PressedPlace;
  isPressed: boolean;
  isDark: boolean;
  onGone: () => void;
}

function Circle({ place, isPressed, isDark, onGone }: CircleProps) {
  const { x, y, radius } = place;
  const { play, styles } = useTimeline(growing, { waits: true });
  const gone = useEffectEvent(onGone);

  useEffect(() => {
    void play(isPressed ? growing : fading).then((hasEnded) => {
      if (hasEnded && !isPressed) gone();
    });
  }, [play, isPressed]);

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
        styles.circle,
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
