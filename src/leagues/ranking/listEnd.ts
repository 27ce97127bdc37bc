const nearest = 180;

/** Knows when the end of a list is so near that more is wanted: one screen ahead, so that a fling doesn't stop there. */
export function createListEnd() {
  let [view, content, offset] = [0, 0, 0];
  let hasScrolled = false;
  return {
    see(height: number) {
      view = height;
    },
    grow(height: number) {
      content = height;
    },
    scroll(to: number) {
      offset = to;
      hasScrolled ||= to > 0;
    },
    /** A list that fits its view can't be scrolled, and so counts as if it had been. */
    isNear() {
      if (view === 0 || content === 0) return false;
      return (hasScrolled || content <= view) && content - offset - view <= Math.max(nearest, view);
    },
  };
}
