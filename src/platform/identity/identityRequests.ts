import { after } from '../clock';

const identityHosts = /identitytoolkit\.googleapis\.com|securetoken\.googleapis\.com/;
const timeLimit = 10_000;

/**
 * Limits how long the identity client waits for its service. With a stored user it reports nobody before it has asked
 * there; without a network it keeps the stored user at once, so it finds none until the answered operation is called.
 */
export function guardIdentityRequests(target: { fetch: typeof fetch } = globalThis): () => void {
  const original = target.fetch;
  let isHolding = true;
  target.fetch = async (input, init) => {
    if (!identityHosts.test(String(input))) return original(input, init);
    if (isHolding) throw new TypeError('Network request failed');
    const controller = new AbortController();
    const cancelTimer = after(timeLimit, () => controller.abort());
    try {
      return await original(input, { ...init, signal: controller.signal });
    } finally {
      cancelTimer();
    }
  };
  return () => {
    isHolding = false;
  };
}
