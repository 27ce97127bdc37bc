import { AccessibilityInfo, type View } from 'react-native';

/** Leads the screen reader into a view that covers what was there. Android itself finds the way back. */
export function moveFocusInto(view: View): () => void {
  AccessibilityInfo.sendAccessibilityEvent(view, 'focus');
  return () => {};
}
