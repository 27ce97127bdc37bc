import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import type { RouteName } from '@/navigation/routes';
import { useIsSeen } from '@/ui/press/useIsSeen';

const names: readonly string[] = [
  'LeagueChangeNoticeScreen',
  'NoticeScreen',
  'RouletteScreen',
  'NoConnectionScreen',
] satisfies RouteName[];

/** Whether a page comes by itself: nobody pressed anything to see it. */
export const isUninvited = (name: string) => names.includes(name);

/** Lets the press go by that would have opened an article, and not pressed a button of this page. */
export function Uninvited({ children }: { children: ReactNode }) {
  const isSeen = useIsSeen();
  return (
    <View collapsable={false} style={styles.page} pointerEvents={isSeen ? 'auto' : 'none'}>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1 } });
