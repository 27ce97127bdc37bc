import { NavigationContext } from '@react-navigation/native';
import { use, useEffect, useEffectEvent } from 'react';
import { onBackKey } from '@/platform/access/backKey';

/** While active, the back key asks `handle`, if its page is the one in front; answering true keeps the press. */
export function useBackKey(isActive: boolean, handle: () => boolean) {
  const page = use(NavigationContext);
  const press = useEffectEvent(() => page?.isFocused() !== false && handle());
  useEffect(() => (isActive ? onBackKey(() => press()) : undefined), [isActive]);
}
