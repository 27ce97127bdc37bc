export interface PressedBy {
  /** Keys and screen readers press without one. */
  isTouch: boolean;
  /** Where the device counts clicks itself: the second one of a double click. */
  isSecondClick?: boolean;
}
