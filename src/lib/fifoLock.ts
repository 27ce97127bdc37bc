export type Lock = <T>(operation: () => Promise<T>) => Promise<T>;

/**
 * Runs operations one at a time in call order and passes their outcomes through. Not re-entrant: an operation
 * that awaits another one of the same lock waits for ever.
 */
export function createLock(): Lock {
  const waiting: (() => void)[] = [];
  let isTaken = false;
  return async (operation) => {
    if (isTaken) await new Promise<void>((resolve) => waiting.push(resolve));
    isTaken = true;
    try {
      return await operation();
    } finally {
      const next = waiting.shift();
      // The lock passes on without ever being free: nobody can slip in between.
      if (next) next();
      else isTaken = false;
    }
  };
}
