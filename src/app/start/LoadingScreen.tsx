import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { t } from '@/i18n/i18n';
import { useTheme } from '@/ui/look/theme';

interface LoadingScreenProps {
  backgroundColor?: string;
  indicatorColor?: string;
}

export function LoadingScreen({ backgroundColor, indicatorColor }: LoadingScreenProps) {
  const theme = useTheme();
  return (
    <View style={[styles.screen, { backgroundColor: backgroundColor ?? theme.background }]}>
      <ActivityIndicator
        size="large"
        color={indicatorColor ?? theme.accent}
        accessibilityLabel={t('common.loading')}
      />
    </View>
  );
}

const styles = StyleSheet.create({ screen: { flex: 1, alignItems: 'center', justifyContent: 'center' } });
