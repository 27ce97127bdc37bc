import type { ZoomInput } from '../ports';

/** A phone zooms by its touches alone. */
export function onZoomInput(_input: ZoomInput): () => void {
  return () => {};
}
