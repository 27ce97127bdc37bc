import { NavigationBar } from 'expo-navigation-bar';
import { StatusBar } from 'react-native';
import type { BarColours } from '../ports';

export function styleNavigationBar({ isDark }: BarColours) {
  // This names the colour of the bar's buttons, not of the bar.
  NavigationBar.setStyle(isDark ? 'light' : 'dark');
}

export function styleStatusBar({ isDark, background }: BarColours) {
  StatusBar.setBackgroundColor(background, true);
  StatusBar.setBarStyle(isDark ? 'light-content' : 'dark-content', true);
}
