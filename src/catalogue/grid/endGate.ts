interface Extent {
  contentOffset: { y: number };
  layoutMeasurement: { height: number };
  contentSize: { height: number };
}

interface Next {
  isReady: boolean;
  hasFailed: boolean;
}

/**
 * Says when a list wants its next page: less than one screen from its end, and at most once in a fling. A finger that
 * drags slowly asks for nothing.
 */
export function createEndGate() {
  let isOpen = false;
  let isTouched = false;

  return {
    drag() {
      isTouched = true;
    },
    fling() {
      isTouched = true;
      isOpen = true;
    },
    rest() {
      isTouched = false;
    },
    /** `isReady` tells whether there is a next page that nobody has asked for yet. */
    wantsMore(
      { contentOffset, layoutMeasurement, contentSize }: Extent,
      { isReady, hasFailed }: Next,
    ): boolean {
      // Wheels, keys and screen readers scroll without a touch, and never fling. They don't mean to try again, either.
      if (!isTouched) isOpen = !hasFailed;
      const left = contentSize.height - contentOffset.y - layoutMeasurement.height;
      if (!isOpen || !isReady || left > layoutMeasurement.height) return false;
      isOpen = false;
      return true;
    },
  };
}
