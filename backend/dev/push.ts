import type { ServerResponse } from 'node:http';

interface Listener {
  topics: string[];
  key: string | undefined;
  response: ServerResponse;
}

/** Carries data messages to browsers, which have no push service of their own here. */
export function createPush() {
  const listeners = new Set<Listener>();
  return {
    listen(listener: Listener) {
      listeners.add(listener);
      listener.response.on('close', () => listeners.delete(listener));
      listener.response.write(': listening\n\n');
    },

    /** Answers how many pages got the message. One sent with a key reaches only pages with the same key. */
    send(topic: string, data: Record<string, string>, key: string | undefined): number {
      const reached = [...listeners].filter(
        (listener) => listener.topics.includes(topic) && (key === undefined || key === listener.key),
      );
      for (const { response } of reached) response.write(`data: ${JSON.stringify({ topic, data })}\n\n`);
      return reached.length;
    },
  };
}
