import { t } from '@/i18n/i18n';
import { MessageView, type MessageViewProps } from '@/ui/page/MessageView';

interface UnplayableProps extends Pick<MessageViewProps, 'icon' | 'title' | 'isBelow'> {
  onRead: () => void;
}

/** A recording can't be had, but the text can: most of the time it is on the device already. */
export const Unplayable = ({ onRead, ...message }: UnplayableProps) => (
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
