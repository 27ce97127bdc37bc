import { ActivityIndicator, Animated } from 'react-native';
import { t } from '@/i18n/i18n';
import { themedStyles, useTheme } from '@/ui/look/theme';
import { useTimeline } from '@/ui/motion/timeline';
import { MessageView } from '@/ui/page/MessageView';

interface GameLoadingProps {
  hasFailed: boolean;
  onRetry: () => void;
  /** For games that lose something with another try. */
  onLeave?: () => void;
}

/** Stands where a game has no question to show. */
export function GameLoading({ hasFailed, onRetry, onLeave }: GameLoadingProps) {
  if (!hasFailed) return <Waiting />;
  return (
    <MessageView
      icon="cloud-offline-outline"
      title={t('errors.loadQuestionsError')}
      text={t('errors.loadQuestionsErrorDescription')}
      action={{ onPress: onRetry }}
      otherAction={
        onLeave && {
          label: t('zenMode.exit.leave'),
          hint: t('games.accessibility.buttonLeave'),
          onPress: onLeave,
        }
      }
    />
  );
}

/** Something comes soon. */
export function Waiting() {
  const theme = useTheme();
  const s = styles(theme);
  // What comes at once needs no sign that one has to wait.
  const { styles: moving } = useTimeline({ sign: { opacity: { from: 0, to: 1, at: 500, ms: 300 } } });
  return (
    <Animated.View style={[s.middle, moving.sign]}>
      <ActivityIndicator size="large" color={theme.accent} aria-label={t('common.loading')} />
    </Animated.View>
  );
}

const styles = themedStyles(() => ({ middle: { flex: 1, alignItems: 'center', justifyContent: 'center' } }));
