/** Puts each added entry in the place of the stored one with the same key, or else at the end. */
export function upsert<Entry>(entries: readonly Entry[], added: readonly Entry[], key: keyof Entry): Entry[] {
  const next = [...entries];
  for (const entry of added) {
    const place = next.findIndex((stored) => stored[key] === entry[key]);
    if (place < 0) next.push(entry);
    else next[place] = entry;
  }
  return next;
}

/** Sorts by times or days written as texts; equal ones keep their order. */
export const newestFirst = <Entry>(entries: readonly Entry[], timeOf: (entry: Entry) => string): Entry[] =>
  [...entries].sort((a, b) => Number(timeOf(a) < timeOf(b)) - Number(timeOf(a) > timeOf(b)));

/** The distinct elements of a stored list as texts, in the order of their first occurrence. */
export const distinctTexts = (list: unknown): string[] =>
  Array.isArray(list) ? [...new Set(list.map(String))] : [];
