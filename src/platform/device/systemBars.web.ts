import type { BarColours } from './systemBars.types';

/** The browser's own surfaces (scroll bars, the strip around the page) follow the theme. */
export function styleNavigationBar({ isDark, background }: BarColours) {
  document.documentElement.style.colorScheme = isDark ? 'dark' : 'light';
  document.documentElement.style.backgroundColor = background;
}

export function styleStatusBar({ background }: BarColours) {
  let tag = document.querySelector<HTMLMetaElement>('meta[name="theme-color"]');
  if (!tag) {
    tag = document.createElement('meta');
    tag.name = 'theme-color';
    document.head.append(tag);
  }
  tag.content = background;
}
