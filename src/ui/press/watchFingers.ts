import type { ViewProps } from 'react-native';
import { fingers } from './fingers';

/** Further than a tap strays. */
const leastDrag = 24;

let start = { pageX: 0, pageY: 0 };

const isNearStart = ({ pageX, pageY }: typeof start) =>
  Math.hypot(pageX - start.pageX, pageY - start.pageY) <= leastDrag;

/** For the view that holds all pages. */
export const watchFingers: ViewProps = {
  onStartShouldSetResponderCapture({ nativeEvent }) {
    fingers.touch(nativeEvent.timestamp, isNearStart(nativeEvent));
    start = { pageX: nativeEvent.pageX, pageY: nativeEvent.pageY };
    return false;
  },
  onMoveShouldSetResponderCapture({ nativeEvent }) {
    if (!isNearStart(nativeEvent)) fingers.drag();
    return false;
  },
  // What scrolls on a phone has taken the touch.
  onTouchCancel: () => fingers.drag(),
};
