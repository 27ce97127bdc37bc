/** Zooming without touch. */
export interface ZoomInput {
  /** Zooms around a point of the window, or its middle. */
  zoomBy(factor: number, at?: { x: number; y: number }): void;
  moveBy(x: number, y: number): void;
}
