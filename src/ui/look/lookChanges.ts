import { Appearance, Dimensions } from 'react-native';

const listeners = new Set<() => void>();

export function tellLookChanged() {
  for (const listener of listeners) listener();
}

// Hundreds of parts stand on a page: the device has one listener for all of them.
Appearance.addChangeListener(tellLookChanged);
Dimensions.addEventListener('change', tellLookChanged);

export function onLookChange(listener: () => void) {
  listeners.add(listener);
  return () => {
    listeners.delete(listener);
  };
}
