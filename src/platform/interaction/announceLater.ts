import { after, type Cancel } from '../clock';
import { announce } from './announce';

let cancelPending: Cancel = () => {};

/**
 * Announces a text after a delay, to let other speech go first. Only the last of several waiting texts
 * is spoken.
 */
export function announceLater(text: string, ms: number): Cancel {
  cancelPending();
  cancelPending = after(ms, () => announce(text));
  return cancelPending;
}
