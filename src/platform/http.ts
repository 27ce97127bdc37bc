import { after } from './clock';

interface HttpRequest {
  method?: string;
  headers?: Record<string, string>;
  body?: string;
}

export interface HttpAnswer {
  status: number;
  statusText: string;
  text: string;
}

const usualTimeLimit = 60_000;

/** Phone and browser word a lost connection differently; callers get one wording, and never wait for ever. */
export async function http(
  url: string,
  request: HttpRequest,
  timeLimit = usualTimeLimit,
): Promise<HttpAnswer> {
  const abort = new AbortController();
  let timedOut = false;
  const cancelTimer = after(timeLimit, () => {
    timedOut = true;
    abort.abort();
  });
  try {
    const response = await fetch(url, { ...request, signal: abort.signal });
    const text = await response.text();
    return { status: response.status, statusText: response.statusText, text };
  } catch {
    throw new Error(timedOut ? 'Network request timeout' : 'Network request failed');
  } finally {
    cancelTimer();
  }
}
