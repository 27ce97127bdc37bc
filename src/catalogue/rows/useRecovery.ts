import { useFocusEffect } from '@react-navigation/native';
import { useCallback } from 'react';
import { onAppStateChange } from '@/platform/device/appState';

/** Retries what failed when the user returns to the page or the app. `recover` must be a stable function. */
export function useRecovery(recover: () => unknown) {
  useFocusEffect(
    useCallback(() => {
      void recover();
      return onAppStateChange((state) => state === 'active' && void recover());
    }, [recover]),
  );
}
