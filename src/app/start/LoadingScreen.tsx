import { View } from 'react-native';
import { useTheme } from '@/ui/look/theme';
import { Waiting } from '@/ui/page/Waiting';

interface LoadingScreenProps {
  backgroundColor?: string;
  indicatorColor?: string;
}

export function LoadingScreen({ backgroundColor, indicatorColor }: LoadingScreenProps) {
  const { background } = useTheme();
  return (
    <View style={{ flex: 1, backgroundColor: backgroundColor ?? background }}>
      <Waiting color={indicatorColor} />
    </View>
  );
}
