import type { Article } from '@contract/articles';
import type { ArticleContentPage } from '@contract/reading';
import { getStatusFromError } from '@/session/authenticatedRequest';
import { type ArticleQuery, ArticleService } from './ArticleService';
import { createLoader, useSource } from './loader';

/** An article that is no longer there is an answer, not a failure: there is none, and no error. */
const noneIfGone = (error: Error) => {
  if (getStatusFromError(error) === 404) return { article: undefined };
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
        request: (signal) => ArticleService.getArticleDetail(query, signal).catch(noneIfGone),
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
        request: (signal) => ArticleService.getArticleContent(query, signal),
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
