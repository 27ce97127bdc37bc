export interface PressedBy {
  /** False for presses by keys and screen readers. */
  isTouch: boolean;
  /** Whether it is the second of a double click; undefined if the device doesn't count clicks. */
  isSecondClick?: boolean;
}
