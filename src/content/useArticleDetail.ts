import type { Article } from '@contract/articles';
import type { ArticleContentPage } from '@contract/reading';
import { getStatusFromError } from '@/session/authenticatedRequest';
import { type ArticleQuery, ArticleService } from './clients/ArticleService';
import { createLoader, useSource } from './loader';

/** That an article is no longer there is an answer too, and no failure. */
const ifGone =
  <Answer>(answer: Answer) =>
  (error: Error) => {
    if (getStatusFromError(error) === 404) return answer;
    throw error;
  };

export function createArticleDetail() {
  const { load, ...loader } = createLoader<{ article?: Article }>({}, 'errors.loadArticleError');
  return {
    ...loader,
    /** While one is under way, another call does nothing. */
    async fetchArticleDetail(query: ArticleQuery) {
      if (loader.state.get().loading) return;
      await load({
        request: (signal) =>
          ArticleService.getArticleDetail(query, signal).catch(ifGone({ article: undefined })),
        take: ({ article }) => ({ article }),
        failed: { article: undefined },
      });
    },
  };
}

export function createArticleContent() {
  const { load, ...loader } = createLoader<{ contentPages?: ArticleContentPage[] }>(
    {},
    'errors.loadContentError',
  );
  return {
    ...loader,
    async fetchArticleContent(query: ArticleQuery) {
      if (loader.state.get().loading) return;
      await load({
        request: (signal) =>
          ArticleService.getArticleContent(query, signal).catch(ifGone({ content_pages: [] })),
        take: ({ content_pages }) => ({ contentPages: content_pages }),
        failed: { contentPages: undefined },
      });
    },
  };
}

/** What one article is about. */
export const useArticleDetail = () => useSource(createArticleDetail);

/** The text of one article, page by page. */
export const useArticleContent = () => useSource(createArticleContent);
