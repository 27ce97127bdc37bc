import type { NewsAnswer, NewsRequest } from '@contract/news';
import { type Asked, requestAsUser, withLanguage } from '@/content/clients/requests';
import { createLoader, useSource } from '@/content/loader';
import type { Notice } from '@/navigation/routes';
import { toNotices } from './toNotices';

const initial: { notices: Notice[] } = { notices: [] };

/** Short announcements of the backend. */
function createNotices() {
  // Nobody asked for notices, so whatever went wrong is told in the words that people know.
  const { load, ...loader } = createLoader(initial, 'errors.networkError');
  return {
    ...loader,
    /** Answers what there is to show, which is nothing after a failure. */
    async fetchNotices(request: Asked<NewsRequest>): Promise<Notice[]> {
      const notices = await load({
        request: async (signal) => {
          const body = withLanguage(request);
          return toNotices(await requestAsUser<NewsAnswer>('/user-news', { method: 'POST', body, signal }));
        },
        take: (notices) => ({ notices }),
        failed: initial,
      });
      return notices ?? [];
    },
  };
}

export const useNotices = () => useSource(createNotices);
