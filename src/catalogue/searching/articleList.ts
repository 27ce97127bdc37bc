import { type ArticleFilters, createAllArticles } from '@/content/useAllArticles';
import type { RootRoutes } from '@/navigation/routes';
import { type ArticleStore, createArticleMarks } from '../cards/articleMarks';
import { createListSearch } from './listSearch';

/** One list of articles, as its page was told to show it. */
export function createArticleList(params: RootRoutes['AllArticlesScreen'], store: ArticleStore) {
  const { listId, categoryId, collectionId, bookmarkedArticleIds, initialReadStatus = 'all' } = params;
  const marks = createArticleMarks(store);
  const articles = createAllArticles();
  const filters: ArticleFilters = { sortBy: 'recent', readStatus: initialReadStatus, media: 'all' };
  const search = createListSearch({
    filters,
    load: ({ text, filters }) =>
      articles.fetchArticles({
        listId,
        categoryId,
        collectionId,
        bookmarkedArticleIds,
        search: text,
        filters,
        readArticleIds: [...marks.state.get().readIds],
      }),
  });

  return {
    articles,
    marks,
    search,
    async open() {
      await marks.load();
      await search.ask();
    },
    /** The user has read something on another page. */
    async loadRead() {
      await marks.loadRead();
      // A list of all articles stays the same; whoever had scrolled down in it would lose their place.
      if (search.state.get().filters.readStatus !== 'all') await search.ask();
    },
  };
}
