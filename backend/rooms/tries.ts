const windowMs = 60_000;
const mostOfUser = 10;
/** Of all who share an address: new users cost nothing. */
const mostOfAddress = 30;

/** Counts wrong codes, so that nobody finds a room by guessing. Who has guessed too often waits, also with a right one. */
export function createTries(now: () => number = Date.now) {
  let wrong = new Map<string, number>();
  let since = now();
  const countOf = (key: string) => wrong.get(key) ?? 0;

  return {
    isTooMany(uid: string, address: string) {
      if (now() - since >= windowMs) {
        wrong = new Map();
        since = now();
      }
      return countOf(`user ${uid}`) >= mostOfUser || countOf(`address ${address}`) >= mostOfAddress;
    },
    countWrong(uid: string, address: string) {
      for (const key of [`user ${uid}`, `address ${address}`]) wrong.set(key, countOf(key) + 1);
    },
  };
}
