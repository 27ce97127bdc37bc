import { useRoute } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';
import { useClosePage } from '@/navigation/useClosePage';
import { useTheme } from '@/ui/look/theme';
import { StaticHeader } from '@/ui/page/StaticHeader';
import { Picture } from '@/ui/pictures/Picture';

const readable = (routeName: string) => routeName.replace(/Screen$/, '').replace(/(?!^)([A-Z])/g, ' $1');

/** Stands where a page is still to come. */
export function PlaceholderScreen() {
  const theme = useTheme();
  const close = useClosePage();
  const { name } = useRoute();
  return (
    <View style={[styles.screen, { backgroundColor: theme.background }]}>
      <StaticHeader title={readable(name)} onGoBack={close} />
      <PlaceholderTab />
    </View>
  );
}

export function PlaceholderTab() {
  return (
    <View style={styles.content}>
      <Picture name="smallIcon" style={styles.picture} />
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  content: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  picture: { width: 120, height: 120 },
});
