import type { ZoomInput } from './zoomInput.types';

/** Phones zoom by touch only. */
export function onZoomInput(_input: ZoomInput): () => void {
  return () => {};
}
