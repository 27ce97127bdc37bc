import type { NewsAnswer, NewsItem, NewsRequest } from '@contract/news';
import { createLoader, type LoaderParts, useSource } from '@/content/loader';
import { type Asked, requestAsUser, withLanguage } from '@/content/requests';
import { t } from '@/i18n/i18n';

const initial: { notices: NewsItem[] } = { notices: [] };

const failureTexts = () => ({
  title: t('errors.loadNoticesError'),
  description: t('errors.loadNoticesErrorDescription'),
});

/** Short announcements of the backend. */
export function createNotices(parts: LoaderParts) {
  const { load, state, ...loader } = createLoader(parts, initial, failureTexts);
  return {
    ...loader,
    state,
    /** Answers what there is to show, which is nothing after a failure. */
    async fetchNotices(request: Asked<NewsRequest>): Promise<NewsItem[]> {
      await load({
        request: () =>
          requestAsUser<NewsAnswer>('/user-news', { method: 'POST', body: withLanguage(request) }),
        take: ({ news }) => ({ notices: news ?? [] }),
        failed: { notices: [] },
      });
      return state.get().notices;
    },
  };
}

export const useNotices = () => useSource(createNotices);
