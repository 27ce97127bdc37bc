import { useIsFocused } from '@react-navigation/native';
import type { ReactNode } from 'react';
import { View } from 'react-native';
import { unreachable } from '@/platform/accessible';

/** The keyboard and the screen reader find only the tab that is shown. */
export function TabScene({ children }: { children: ReactNode }) {
  const isShown = useIsFocused();
  return (
    <View style={{ flex: 1 }} {...(!isShown && unreachable)}>
      {children}
    </View>
  );
}
