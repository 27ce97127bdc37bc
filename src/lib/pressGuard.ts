/** Accepts a press only when the last accepted one is at least `ms` ago. */
export function createPressGuard(ms: number) {
  let lastAccepted = Number.NEGATIVE_INFINITY;
  return function accepts(): boolean {
    // The time of day can be set back.
    const now = performance.now();
    if (now - lastAccepted < ms) return false;
    lastAccepted = now;
    return true;
  };
}
