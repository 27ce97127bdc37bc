import type {
  ArticleListRequest,
  ArticlePage,
  ArticlePreviewAnswer,
  ArticlePreviewRequest,
  ArticlesByIdsRequest,
  DailyReadingAnswer,
  DailyReadingRequest,
  MultiCategoryPreviewRequest,
  SimilarArticlesAnswer,
  SimilarArticlesRequest,
} from '@contract/articles';
import { type Asked, requestOpenly, withLanguage } from './requests';

const read =
  <Request, Answer>(path: string) =>
  (request: Asked<Request>) =>
    requestOpenly<Answer>(`/user-articles${path}`, { method: 'POST', body: withLanguage(request) });

export const ArticlesService = {
  getArticlePreview: read<ArticlePreviewRequest, ArticlePreviewAnswer>('/preview'),
  getArticlesByIds: read<ArticlesByIdsRequest, ArticlePage>('/by-ids'),
  getArticlesPreviewPaginated: read<ArticleListRequest, ArticlePage>('/paginated'),
  getMultiCategoryPreview: read<MultiCategoryPreviewRequest, ArticlePage>('/multi-category-preview'),
  getDailyReading: read<DailyReadingRequest, DailyReadingAnswer>('/daily-reading'),
  getSimilarArticles: read<SimilarArticlesRequest, SimilarArticlesAnswer>('/similar'),
};
