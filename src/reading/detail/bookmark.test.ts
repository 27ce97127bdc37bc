import { type BookmarkStore, toggleBookmark } from './bookmark';

function storeOf(ids: number[]) {
  const saved = new Set(ids);
  const store: BookmarkStore = {
    isArticleBookmarked: async (id) => saved.has(id),
    getBookmarkedArticlesCount: async () => saved.size,
    bookmarkArticle: async (id) => void saved.add(id),
    removeBookmark: async (id) => void saved.delete(id),
  };
  return { saved, store };
}

const ids = (length: number) => Array.from({ length }, (_, index) => index);

test.each([
  ['among 99 others', ids(99), 'saved', 100],
  ['beside 100 others', ids(100), 'full', 100],
  ['that is one of 100', [...ids(99), 500], 'removed', 99],
])('the bookmark of an article %s', async (_, before, outcome, after) => {
  const { saved, store } = storeOf(before);
  expect([await toggleBookmark(store, 500), saved.size]).toEqual([outcome, after]);
});
