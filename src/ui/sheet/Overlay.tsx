import { type ReactNode, useRef } from 'react';
import { Animated, type StyleProp, StyleSheet, type View, type ViewStyle } from 'react-native';
import { useHold } from '@/navigation/useHold';
import { unreachable } from '@/platform/access/accessible';
import { useCover } from './Coverable';

interface OverlayProps {
  /** What a screen reader calls it. */
  label: string;
  /** What the back key and other attempts to leave the page do: nothing, ask the page's own guard, or this. */
  onLeave?: 'askPage' | (() => void);
  /** Also the styles of a timeline. */
  style?: Animated.WithAnimatedValue<StyleProp<ViewStyle>>;
  children?: ReactNode;
}

/**
 * Covers its whole page for as long as it is drawn: it takes every touch and the focus, and gives the focus back when
 * it goes. Give it to the page's `over`.
 */
export function Overlay({ label, onLeave, style, children }: OverlayProps) {
  const layer = useRef<View>(null);
  const isCovered = useCover(true, layer);
  useHold(onLeave !== 'askPage', () => {
    if (typeof onLeave === 'function') onLeave();
    return true;
  });
  return (
    <Animated.View
      ref={layer}
      role="dialog"
      aria-modal
      aria-label={label}
      tabIndex={-1}
      style={[styles.layer, style]}
      {...(isCovered && unreachable)}
    >
      {children}
    </Animated.View>
  );
}

// Sheets lie at 100.
const styles = StyleSheet.create({ layer: { ...StyleSheet.absoluteFill, zIndex: 200 } });
