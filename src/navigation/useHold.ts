import { NavigationContext } from '@react-navigation/native';
import { use, useEffect, useRef } from 'react';
import { useBackKey } from './useBackKey';

type Page = React.ContextType<typeof NavigationContext>;

/** Guards and open sheets of all pages, the newest last. */
const holders: { page: Page; hold: () => boolean }[] = [];
let isLettingPass = false;

const isHeld = (page: Page) =>
  !isLettingPass &&
  holders
    .filter((holder) => holder.page === page)
    .reverse()
    .some(({ hold }) => hold());

/** Whether a sheet lies over the page in front, or its guard is on watch. */
export const isHeldInFront = () => holders.some(({ page }) => page?.isFocused());

/** Runs a navigation step that no guard and no sheet holds back. */
export function letPass(step: () => void) {
  isLettingPass = true;
  try {
    step();
  } finally {
    isLettingPass = false;
  }
}

/**
 * While active, the back key and every other step that would remove the page ask `hold` first; answering true keeps
 * the user here. Of several holders on a page the newest is asked first. A reset of the app asks nobody.
 */
export function useHold(isActive: boolean, hold: () => boolean) {
  const page = use(NavigationContext);
  const latest = useRef(hold);
  useEffect(() => {
    latest.current = hold;
  });

  useBackKey(isActive, () => isHeld(page));

  useEffect(() => {
    if (!isActive) return undefined;
    const holder = { page, hold: () => latest.current() };
    holders.push(holder);
    const ignoreRemoval = page?.addListener('beforeRemove', (event) => {
      if (event.defaultPrevented || event.data.action.type === 'RESET') return;
      if (isHeld(page)) event.preventDefault();
    });
    return () => {
      holders.splice(holders.indexOf(holder), 1);
      ignoreRemoval?.();
    };
  }, [isActive, page]);
}
