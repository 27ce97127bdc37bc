import { useState } from 'react';
import { useCountdown } from '@/ui/motion/useCountdown';

const pause = 60_000;

/** A link that is sent by mail: once a minute, and one after the other. */
export function useMailedLink() {
  const [isBusy, setIsBusy] = useState(false);
  const [isSent, setIsSent] = useState(false);
  const [nextAt, setNextAt] = useState(0);
  const seconds = Math.ceil(useCountdown(nextAt) / 1000);
  return {
    isBusy,
    isSent,
    /** Until the next one may be sent. */
    seconds,
    /** What is typed now was not sent yet. */
    forget: () => setIsSent(false),
    /** Fails as `send` does. */
    async send(send: () => Promise<void>) {
      setIsBusy(true);
      await send().finally(() => setIsBusy(false));
      setIsSent(true);
      setNextAt(Date.now() + pause);
    },
  };
}

export type MailedLink = ReturnType<typeof useMailedLink>;
