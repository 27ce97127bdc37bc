import type { LocalArticlesService } from '@/store/reading/LocalArticlesService';

export type BookmarkStore = Pick<
  typeof LocalArticlesService,
  'isArticleBookmarked' | 'getBookmarkedArticlesCount' | 'bookmarkArticle' | 'removeBookmark'
>;

const mostBookmarks = 100;

/** Saves an article for later, or no longer. Answers which; "full" when no more can be saved. */
export async function toggleBookmark(
  store: BookmarkStore,
  id: number,
): Promise<'saved' | 'removed' | 'full'> {
  if (await store.isArticleBookmarked(id)) {
    await store.removeBookmark(id);
    return 'removed';
  }
  if ((await store.getBookmarkedArticlesCount()) >= mostBookmarks) return 'full';
  await store.bookmarkArticle(id);
  return 'saved';
}
