import type { AccessibilityActionEvent, AccessibilityRole } from 'react-native';
import type { Spoken } from './accessible.types';

const ownNames: Partial<Record<NonNullable<Spoken['role']>, AccessibilityRole | undefined>> = {
  slider: 'adjustable',
  field: undefined,
};

/** The properties that make one element of a view and say what a screen reader says of it. */
export function accessible({ role, label, hint, value, live, disabled, busy, expanded, selected }: Spoken) {
  const isSwitch = role === 'radio' || role === 'switch' || role === 'checkbox';
  return {
    accessible: true,
    accessibilityRole: role && (role in ownNames ? ownNames[role] : (role as AccessibilityRole)),
    accessibilityLabel: label,
    accessibilityHint: hint,
    accessibilityValue: value,
    accessibilityLiveRegion: live,
    accessibilityState: { disabled, busy, expanded, [isSwitch ? 'checked' : 'selected']: selected },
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

/** Lets a screen reader, and keys where there are any, move a slider by so many steps. */
export const adjustable = (moveBy: (steps: number) => void) => ({
  accessibilityActions: [{ name: 'increment' }, { name: 'decrement' }],
  onAccessibilityAction: ({ nativeEvent }: AccessibilityActionEvent) =>
    moveBy(nativeEvent.actionName === 'increment' ? 1 : -1),
});
