import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useEffect, useState } from 'react';
import { currentAppState, onAppStateChange } from '@/platform/appState';
import { createTextVisit } from '../visit/textVisit';

/** Counts the time for which the page is in front, in an app that is in front. */
export function useReadingTime(articleId: number, page: number, pageCount: number) {
  const [{ visit, showPage }] = useState(() => createTextVisit(articleId));

  useEffect(() => {
    if (pageCount > 0) showPage(page, pageCount);
  }, [showPage, page, pageCount]);

  useFocusEffect(
    useCallback(() => {
      void visit.open();
      if (currentAppState() === 'active') visit.start();
      const stopListening = onAppStateChange((state) => (state === 'active' ? visit.start() : visit.stop()));
      return () => {
        stopListening();
        void visit.finish();
      };
    }, [visit]),
  );

  return visit;
}
