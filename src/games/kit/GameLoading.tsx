import { t } from '@/i18n/i18n';
import { MessageView } from '@/ui/page/MessageView';
import { Waiting } from '@/ui/page/Waiting';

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
