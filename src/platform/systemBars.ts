import { NavigationBar } from 'expo-navigation-bar';
import { StatusBar } from 'react-native';
import type { BarColours } from './ports';

export function styleNavigationBar({ isDark }: BarColours) {
  NavigationBar.setStyle(isDark ? 'dark' : 'light');
}

export function styleStatusBar({ isDark, background }: BarColours) {
  StatusBar.setBackgroundColor(background, true);
  StatusBar.setBarStyle(isDark ? 'light-content' : 'dark-content', true);
}
