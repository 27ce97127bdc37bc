import { t } from '@/i18n/i18n';

/** What the user did with an article or a collection. */
export interface Marks {
  isRead?: boolean;
  isBookmarked?: boolean;
}

export const spokenMarks = ({ isRead, isBookmarked }: Marks): string[] => [
  ...(isRead ? [t('common.accessibility.readStatus')] : []),
  ...(isBookmarked ? [t('common.accessibility.bookmarkedStatus')] : []),
];
