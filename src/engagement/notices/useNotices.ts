import type { NewsAnswer, NewsItem, NewsRequest } from '@contract/news';
import { createLoader, useSource } from '@/content/loader';
import { createRecordReader } from '@/content/records';
import { type Asked, requestAsUser, withLanguage } from '@/content/requests';

const initial: { notices: NewsItem[] } = { notices: [] };

const readNews = createRecordReader<NewsItem>({
  type: 'generic_message',
  title: '',
  description: '',
}).readList('news');

/** Short announcements of the backend. */
export function createNotices() {
  const { load, ...loader } = createLoader(initial, 'errors.loadNoticesError');
  return {
    ...loader,
    /** Answers what there is to show, which is nothing after a failure. */
    async fetchNotices(request: Asked<NewsRequest>): Promise<NewsItem[]> {
      const answer = await load({
        request: async (signal) =>
          readNews(
            await requestAsUser<NewsAnswer>('/user-news', {
              method: 'POST',
              body: withLanguage(request),
              signal,
            }),
          ),
        take: ({ news }) => ({ notices: news }),
        failed: initial,
      });
      return answer?.news ?? [];
    },
  };
}

export const useNotices = () => useSource(createNotices);
