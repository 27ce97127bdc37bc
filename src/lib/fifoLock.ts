export type Lock = <T>(operation: () => Promise<T>) => Promise<T>;

/**
 * Runs operations one at a time in call order and passes their outcomes through. Not re-entrant: an operation
 * that awaits another one of the same lock waits for ever.
 */
export function createLock(): Lock {
  let last: Promise<unknown> | undefined;
  return (operation) => {
    const run = last ? last.then(operation, operation) : operation();
    last = run;
    const release = () => {
      if (last === run) last = undefined;
    };
    run.then(release, release);
    return run;
  };
}
