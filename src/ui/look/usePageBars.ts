import { useFocusEffect } from '@react-navigation/native';
import { useCallback } from 'react';
import { styleNavigationBar, styleStatusBar } from '@/platform/device/systemBars';
import type { BarColours } from '@/platform/device/systemBars.types';
import { themeOf, useTheme } from './theme';
import { useAppDarkMode } from './themeMode';

/**
 * Makes the system bars match this page instead of the app while it is in front. For pages inside a
 * `ThemeScope`, and for those whose header has its own colour.
 */
export function usePageBars(header?: BarColours) {
  const { isDark, background } = useTheme();
  const isAppDark = useAppDarkMode();
  const top = header ?? { isDark, background };
  useFocusEffect(
    useCallback(() => {
      styleNavigationBar({ isDark, background });
      styleStatusBar({ isDark: top.isDark, background: top.background });
      return () => {
        const app = themeOf(isAppDark);
        styleNavigationBar(app);
        styleStatusBar(app);
      };
    }, [isDark, background, top.isDark, top.background, isAppDark]),
  );
}
