import { useEffect, useEffectEvent } from 'react';
import { useRecovery } from '@/catalogue/rows/useRecovery';
import { useCategories } from '@/content/useCategories';
import { size } from '@/ui/look/device';

/** What can be picked. It is asked for before the page that shows it, so that nobody waits there. */
export function useInterests() {
  const source = useCategories();
  const load = useEffectEvent(
    () => void source.fetchCategories({ page: 1, limit: size({ phone: 16, tablet: 33 }) }, { isAhead: true }),
  );
  useEffect(() => load(), []);
  useRecovery(source.recover);
  return source;
}

export type Interests = ReturnType<typeof useInterests>;
