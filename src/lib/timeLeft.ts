/**
 * Counts a time down by the clock on the wall, which runs on while the phone sleeps. Who sets that clock back gets no more
 * time than was left before.
 */
export function createTimeLeft(ms: number): () => number {
  let deadline = Date.now() + ms;
  let least = ms;
  return () => {
    const left = deadline - Date.now();
    if (left > least) deadline -= left - least;
    least = Math.max(0, Math.min(least, left));
    return least;
  };
}
