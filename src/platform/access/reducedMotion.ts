import { AccessibilityInfo } from 'react-native';

let isReduced = false;

AccessibilityInfo.isReduceMotionEnabled().then(
  (enabled) => {
    isReduced = enabled;
  },
  () => {},
);
AccessibilityInfo.addEventListener('reduceMotionChanged', (enabled) => {
  isReduced = enabled;
});

/** Whether the user asked the device for less motion. */
export const prefersReducedMotion = () => isReduced;
