import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useState } from 'react';
import { DataEventService } from '@/store/DataEventService';
import { LocalShowcasesService } from '@/store/rewards/LocalShowcasesService';

/** Whether the album holds a piece that the user has not looked at. */
export function useUnseenPrizes(): boolean {
  const [hasUnseen, setHasUnseen] = useState(false);
  useFocusEffect(
    // The focus effect runs anew whenever its function changes, so it must stay the same one.
    useCallback(() => {
      let isShown = true;
      async function look() {
        try {
          const items = await LocalShowcasesService.getAllItems();
          if (isShown) setHasUnseen(items.some(({ seen }) => seen === false));
        } catch (error) {
          console.error('Error checking unseen prizes', error);
        }
      }
      void look();
      const unsubscribe = DataEventService.onLocalShowcasesChanged(look);
      return () => {
        isShown = false;
        unsubscribe();
      };
    }, []),
  );
  return hasUnseen;
}
