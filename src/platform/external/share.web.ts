import { noteOnDevice } from '../deviceLog';
import type { SharedText } from './share.types';

/** If the browser can't share, the text is copied to the clipboard. */
export async function share({ title, message }: SharedText) {
  noteOnDevice('share', { title, message });
  if (navigator.share) await navigator.share({ title, text: message });
  else await navigator.clipboard.writeText(message);
}
