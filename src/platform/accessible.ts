import type { AccessibilityRole } from 'react-native';

export interface Spoken {
  role?: 'button' | 'header' | 'tab' | 'tablist' | 'image' | 'alert' | 'radio' | 'switch';
  /** What the element is; without it the texts inside are read. */
  label?: string;
  /** What a double tap does. */
  hint?: string;
  disabled?: boolean;
  busy?: boolean;
  expanded?: boolean;
  selected?: boolean;
}

/** The properties that make one element of a view and say what a screen reader says of it. */
export function accessible({ role, label, hint, ...state }: Spoken) {
  return {
    accessible: true,
    accessibilityRole: role as AccessibilityRole | undefined,
    accessibilityLabel: label,
    accessibilityHint: hint,
    accessibilityState: state,
  };
}

/** For what is drawn but not spoken. */
export const unspoken = {
  accessible: false,
  accessibilityElementsHidden: true,
  importantForAccessibility: 'no-hide-descendants',
} as const;
