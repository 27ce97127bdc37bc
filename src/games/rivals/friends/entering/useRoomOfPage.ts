import { useEffect } from 'react';

/** Gives a room up with the page that holds it. */
export function useRoomOfPage({ close }: { close: () => void }) {
  useEffect(() => close, [close]);
}
