/** Zooming by other means than fingers. */
export interface ZoomInput {
  /** At a point of the window, or in its middle. */
  zoomBy(factor: number, at?: { x: number; y: number }): void;
  moveBy(x: number, y: number): void;
}
