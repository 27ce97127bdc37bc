import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useRef } from 'react';
import { resetRoot } from '@/navigation/rootNavigation';
import type { TabName } from '@/navigation/routes';
import { useHold } from '@/navigation/useHold';
import { keepAwake } from '@/platform/device/keepAwake';
import { showLevelToast } from '@/ui/feedback/toast';

/**
 * Returns the only way out of a summary, which opens a tab and shows the XP gained. The screen stays on while
 * the summary is in front.
 */
export function useSummaryExit(initialTab: TabName): (xpGained: number) => void {
  const hasLeft = useRef(false);
  useHold(true, () => true);
  useFocusEffect(useCallback(() => keepAwake('summary'), []));

  return (xpGained) => {
    if (hasLeft.current) return;
    hasLeft.current = true;
    if (xpGained > 0) showLevelToast(xpGained);
    resetRoot('TabNavigator', { initialTab });
  };
}
