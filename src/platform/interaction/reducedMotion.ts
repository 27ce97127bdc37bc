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

export const prefersReducedMotion = () => isReduced;
