import type { View } from 'react-native';
import { after } from '../clock';

/** Moves the focus into a view that covers what was there; the answered step gives it back. */
export function moveFocusInto(view: View): () => void {
  const covering = view as unknown as HTMLElement;
  const before = document.activeElement;
  covering.focus({ preventScroll: true });
  return () => {
    // What was covered can take the focus only once the page has been drawn anew.
    after(0, () => {
      const { activeElement: now, body } = document;
      const isFree = now === null || now === body || covering.contains(now);
      if (isFree && before instanceof HTMLElement) before.focus({ preventScroll: true });
    });
  };
}
