import { deviceClock } from './clock';

const startLimit = 3_000;
const identityHosts = /identitytoolkit\.googleapis\.com|securetoken\.googleapis\.com/;

/**
 * With a stored user the identity client reports nobody before it has asked its service, for half a minute on
 * a network that hangs. Failing early makes it keep the stored user. Answers the operation that ends the limit.
 */
export function limitFetch(target: { fetch: typeof fetch } = globalThis): () => void {
  const original = target.fetch;
  const limited: typeof fetch = async (input, init) => {
    if (!identityHosts.test(String(input))) return original(input, init);
    const abort = new AbortController();
    const cancel = deviceClock.after(startLimit, () => abort.abort());
    try {
      return await original(input, { ...init, signal: abort.signal });
    } finally {
      cancel();
    }
  };
  target.fetch = limited;
  return () => {
    if (target.fetch === limited) target.fetch = original;
  };
}
