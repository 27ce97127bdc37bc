import type {
  Article,
  ArticlePage,
  ArticlePreviewAnswer,
  DailyReadingRequest,
  SimilarArticlesRequest,
} from '@contract/articles';
import type { Paging } from '@contract/common';
import { t } from '@/i18n/i18n';
import { ArticlesService } from './ArticlesService';
import { createLoader, type LoaderParts, useSource } from './loader';
import type { Asked } from './requests';

type PreviewCategory = ArticlePreviewAnswer['category'];

interface ArticlePreviewData extends Partial<Paging> {
  articles: Article[];
  category?: PreviewCategory;
  dailyArticle?: Article | null;
  similarArticles?: Article[];
  referenceArticle?: Article;
}

const initial: ArticlePreviewData = { articles: [] };

const failureTexts = () => ({
  title: t('errors.loadArticlesError'),
  description: t('errors.loadArticlesErrorDescription'),
});

/** Summaries of articles. */
export function createArticlePreview(parts: LoaderParts) {
  const { load, ...loader } = createLoader(parts, initial, failureTexts);

  const listOf =
    <Request>(ask: (request: Request) => Promise<ArticlePage & { category?: PreviewCategory }>) =>
    (request: Request) =>
      load({
        request: () => ask(request),
        take: ({ articles = [], category, has_more, current_page, items_per_page }) => ({
          articles,
          category,
          has_more,
          current_page,
          items_per_page,
        }),
        failed: { articles: [] },
      });

  return {
    ...loader,
    fetchArticlePreview: listOf(ArticlesService.getArticlePreview),
    fetchArticlesByIds: listOf(ArticlesService.getArticlesByIds),
    fetchArticlesPreviewPaginated: listOf(ArticlesService.getArticlesPreviewPaginated),
    fetchMultiCategoryPreview: listOf(ArticlesService.getMultiCategoryPreview),
    fetchDailyReading: (request: Asked<DailyReadingRequest>) =>
      load({
        request: () => ArticlesService.getDailyReading(request),
        take: ({ article = null }) => ({ dailyArticle: article }),
        failed: { dailyArticle: null },
      }),
    fetchSimilarArticles: (request: Asked<SimilarArticlesRequest>) =>
      load({
        request: () => ArticlesService.getSimilarArticles(request),
        take: ({ articles = [], reference_article }) => ({
          similarArticles: articles,
          referenceArticle: reference_article,
        }),
        failed: { similarArticles: [] },
      }),
  };
}

export type ArticlePreview = ReturnType<typeof createArticlePreview>;

export const useArticlePreview = () => useSource(createArticlePreview);
