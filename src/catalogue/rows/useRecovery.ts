import { useFocusEffect } from '@react-navigation/native';
import { useCallback } from 'react';
import { onAppStateChange } from '@/platform/device/appState';

/** Whoever comes back to a page finds there what had failed. `recover` must stay the same function. */
export function useRecovery(recover: () => unknown) {
  useFocusEffect(
    useCallback(() => {
      void recover();
      return onAppStateChange((state) => state === 'active' && void recover());
    }, [recover]),
  );
}
