import type { BottomTabNavigationOptions } from '@react-navigation/bottom-tabs';
import { AppColors } from '@/ui/look/palette';
import { themeOf } from '@/ui/look/theme';
import { TabIcon } from './TabIcon';

export const tabTints = (isDark: boolean) => ({
  active: themeOf(isDark).accent,
  // Each theme takes the other's grey: its own is too faint to read on its background.
  inactive: isDark ? AppColors.tabBarInactiveLight : AppColors.tabBarInactiveDark,
});

export const createScreenOptions =
  (isDark: boolean) =>
  ({ route }: { route: { name: string } }): BottomTabNavigationOptions => ({
    headerShown: false,
    tabBarIcon: (props) => <TabIcon routeName={route.name} {...props} />,
    tabBarLabelPosition: 'below-icon',
    tabBarActiveTintColor: tabTints(isDark).active,
    tabBarInactiveTintColor: tabTints(isDark).inactive,
  });
