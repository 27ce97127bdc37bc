import { useFocusEffect } from '@react-navigation/native';
import { useCallback } from 'react';
import { styleNavigationBar, styleStatusBar } from '@/platform/systemBars';
import { type Theme, themeOf, useTheme } from './theme';
import { useAppDarkMode } from './themeMode';

function styleBars({ isDark, background }: Theme) {
  styleNavigationBar({ isDark, background });
  styleStatusBar({ isDark, background });
}

/** For pages inside a `ThemeScope`: while such a page is in front the system's bars match it, not the app. */
export function usePageBars() {
  const theme = useTheme();
  const isAppDark = useAppDarkMode();
  useFocusEffect(
    useCallback(() => {
      styleBars(theme);
      return () => styleBars(themeOf(isAppDark));
    }, [theme, isAppDark]),
  );
}
