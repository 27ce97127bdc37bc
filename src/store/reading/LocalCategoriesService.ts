import { UserDataService } from '@/api/UserDataService';
import { DataEventService } from '../DataEventService';
import { logFailure } from '../documents/document';
import { createMarks } from '../documents/marks';
import type { WriteOptions } from '../documents/upload';

const favorites = createMarks({
  key: '@favorite_categories',
  list: 'categories',
  time: 'updatedAt',
  loadError: 'Error loading favorite categories data:',
  saveError: 'Error saving favorite categories data:',
  announce: DataEventService.emitFavoriteCategoriesChanged,
  uploadAdded: (categoryId, updatedAt) => UserDataService.addFavoriteCategory({ categoryId, updatedAt }),
  addedFailure: '[[LocalCategoriesService] addFavoriteCategory failed:]',
  uploadRemoved: UserDataService.removeFavoriteCategory,
  removedFailure: '[[LocalCategoriesService] removeFavoriteCategory failed:]',
});

/** The user's favourite categories, in the order in which they were chosen. */
export const LocalCategoriesService = {
  markCategoryAsFavorite: (id: number, options?: WriteOptions) =>
    logFailure('Error marking category as favorite:', favorites.add([id], options)),
  markMultipleCategoriesAsFavorite: (ids: readonly number[], options?: WriteOptions) =>
    logFailure('Error marking multiple categories as favorite:', favorites.add(ids, options)),
  unmarkCategoryAsFavorite: (id: number, options?: WriteOptions) =>
    logFailure('Error unmarking category as favorite:', favorites.remove(id, options)),
  clearFavoriteCategories: () => logFailure('Error clearing favorite categories:', favorites.clear()),

  getFavoriteCategories: favorites.ids,
  getFavoriteCategoriesWithMetadata: favorites.entries,
  getFavoriteCategoriesCount: favorites.count,
  isCategoryFavorite: favorites.has,
  asStored: favorites.asStored,
  async isLastFavoriteCategory(id: number) {
    const ids = await favorites.ids();
    return ids.length === 1 && ids[0] === id;
  },
};
