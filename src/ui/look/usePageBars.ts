import { useFocusEffect } from '@react-navigation/native';
import { useCallback } from 'react';
import { styleNavigationBar, styleStatusBar } from '@/platform/device/systemBars';
import type { BarColours } from '@/platform/device/systemBars.types';
import { themeOf, useTheme } from './theme';
import { useAppDarkMode } from './themeMode';

/**
 * While such a page is in front the system's bars match it, not the app: for pages inside a `ThemeScope`, or whose
 * header has a colour of its own.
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
