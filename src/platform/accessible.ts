import type { AccessibilityRole } from 'react-native';
import type { Spoken } from './ports';

/** The properties that make one element of a view and say what a screen reader says of it. */
export function accessible({ role, label, hint, selected, ...state }: Spoken) {
  const isSwitch = role === 'radio' || role === 'switch';
  return {
    accessible: true,
    accessibilityRole: role as AccessibilityRole | undefined,
    accessibilityLabel: label,
    accessibilityHint: hint,
    accessibilityState: { ...state, [isSwitch ? 'checked' : 'selected']: selected },
  };
}

/** For what is drawn but not spoken. */
export const unspoken = {
  accessible: false,
  accessibilityElementsHidden: true,
  importantForAccessibility: 'no-hide-descendants',
} as const;

/** For what stands in the page but is not there for anybody at the moment. */
export const unreachable = unspoken;
