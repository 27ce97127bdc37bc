import { AccessibilityInfo } from 'react-native';

/** Speaks a text through the screen reader, if one is on. */
export const announce = (text: string) => AccessibilityInfo.announceForAccessibility(text);
