import { t } from '@/i18n/i18n';
import { MessageView } from '@/ui/page/MessageView';
import type { IconName } from '@/ui/pictures/Icon';

interface UnplayableProps {
  icon: IconName;
  title: string;
  onRead: () => void;
}

/** A recording can't be had, but the text can: most of the time it is on the device already. */
export const Unplayable = ({ icon, title, onRead }: UnplayableProps) => (
  <MessageView
    icon={icon}
    title={title}
    text={t('media.readInstead')}
    action={{
      label: t('bookDetail.accessibility.readAction'),
      hint: t('bookDetail.accessibility.readActionHint'),
      onPress: onRead,
    }}
  />
);
