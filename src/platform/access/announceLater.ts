import { after, type Cancel } from '../clock';
import { announce } from './announce';

let cancelPending: Cancel = () => {};

/** Speaks after what is being said now; of several that wait, only the last is spoken. */
export function announceLater(text: string, ms: number): Cancel {
  cancelPending();
  cancelPending = after(ms, () => announce(text));
  return cancelPending;
}
