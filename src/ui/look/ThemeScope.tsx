import { createContext, type ReactNode } from 'react';

export const ThemeScopeContext = createContext<boolean | undefined>(undefined);

/** Everything inside is dark or light whatever the app is: the reader's own mode, or a page that is always dark. */
export function ThemeScope({ isDark, children }: { isDark: boolean; children: ReactNode }) {
  return <ThemeScopeContext value={isDark}>{children}</ThemeScopeContext>;
}
