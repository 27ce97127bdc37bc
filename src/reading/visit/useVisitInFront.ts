import { useFocusEffect } from '@react-navigation/native';
import { useCallback } from 'react';
import { currentAppState, onAppStateChange } from '@/platform/device/appState';
import type { ArticleVisit } from './ArticleVisit';

/**
 * Tells whether the page is in front, in an app that is in front; a visit is settled whenever its page no longer is.
 * `tell` must stay the same function.
 */
export function useVisitInFront(visit: ArticleVisit, tell: (isInFront: boolean) => void) {
  useFocusEffect(
    useCallback(() => {
      void visit.open();
      tell(currentAppState() === 'active');
      const stopListening = onAppStateChange((state) => tell(state === 'active'));
      return () => {
        stopListening();
        tell(false);
        void visit.finish();
      };
    }, [visit, tell]),
  );
}
