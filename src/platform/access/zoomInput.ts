import type { ZoomInput } from './zoomInput.types';

/** A phone zooms by its touches alone. */
export function onZoomInput(_input: ZoomInput): () => void {
  return () => {};
}
