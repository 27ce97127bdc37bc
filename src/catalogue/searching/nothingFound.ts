import { t } from '@/i18n/i18n';
import type { MessageViewProps } from '@/ui/page/MessageView';

/** What a list says when there is nothing of that name, and the way back to everything. */
export const nothingFound = (clear: () => void, openFilters?: () => void): MessageViewProps => ({
  icon: 'search-outline',
  title: t('common.noSearchResults'),
  // With a filter on, the word may not be to blame.
  text: openFilters ? undefined : t('common.noSearchResultsDescription'),
  action: {
    label: t('common.accessibility.clearSearch'),
    hint: t('common.accessibility.clearSearchHint'),
    onPress: clear,
  },
  otherAction: openFilters && {
    label: t('filters.title'),
    hint: t('allArticles.accessibility.filterHint'),
    onPress: openFilters,
  },
});
