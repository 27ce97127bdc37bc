import { t } from '@/i18n/i18n';
import { MessageView, type MessageViewProps } from '@/ui/page/MessageView';

interface PlaybackFailedProps extends Pick<MessageViewProps, 'icon' | 'title' | 'isCompact'> {
  onRead: () => void;
}

/** Offers the text of the article if its recording can't be played. */
export const PlaybackFailed = ({ onRead, ...message }: PlaybackFailedProps) => (
  <MessageView
    {...message}
    text={t('media.readInstead')}
    action={{
      label: t('bookDetail.accessibility.readAction'),
      hint: t('bookDetail.accessibility.readActionHint'),
      onPress: onRead,
    }}
  />
);
