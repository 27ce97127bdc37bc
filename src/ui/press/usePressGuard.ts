import { useState } from 'react';
import { createPressGuard } from '@/lib/pressGuard';

/** A quick second press must not open a screen twice: answers whether this press counts. */
export function usePressGuard(ms: number): () => boolean {
  const [accepts] = useState(() => createPressGuard(ms));
  return accepts;
}
