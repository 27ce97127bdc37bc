import type { ViewProps } from 'react-native';
import { fingers } from './fingers';

/** Further than a tap strays. */
const leastDrag = 24;

let start = { x: 0, y: 0 };

/** For the view that holds all pages. */
export const watchFingers: ViewProps = {
  onStartShouldSetResponderCapture({ nativeEvent }) {
    start = { x: nativeEvent.pageX, y: nativeEvent.pageY };
    fingers.touch(nativeEvent.timestamp);
    return false;
  },
  onMoveShouldSetResponderCapture({ nativeEvent }) {
    if (Math.hypot(nativeEvent.pageX - start.x, nativeEvent.pageY - start.y) > leastDrag) fingers.drag();
    return false;
  },
  // What scrolls on a phone has taken the touch.
  onTouchCancel: () => fingers.drag(),
};
