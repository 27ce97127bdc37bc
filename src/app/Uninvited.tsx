import { type ReactNode, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { RouteName } from '@/navigation/routes';
import { useTimers } from '@/ui/motion/useTimers';

const names: readonly string[] = [
  'LeagueChangeNoticeScreen',
  'NoticeScreen',
  'RouletteScreen',
  'NoConnectionScreen',
] satisfies RouteName[];

/** Whether a page comes by itself: nobody pressed anything to see it. */
export const isUninvited = (name: string) => names.includes(name);

/** How long a finger on its way is meant for the page before. */
const strayPressMs = 450;

/** Lets the press go by that would have opened an article, and not pressed a button of this page. */
export function Uninvited({ children }: { children: ReactNode }) {
  const [isTouchable, setIsTouchable] = useState(false);
  const timers = useTimers();
  useEffect(() => {
    timers.after(strayPressMs, () => setIsTouchable(true));
  }, [timers]);
  return (
    <View collapsable={false} style={styles.page} pointerEvents={isTouchable ? 'auto' : 'none'}>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1 } });
