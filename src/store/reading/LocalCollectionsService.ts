import { UserDataService } from '@/api/UserDataService';
import { DataEventService } from '../DataEventService';
import { logFailure } from '../documents/document';
import { createMarks } from '../documents/marks';
import type { WriteOptions } from '../documents/upload';

const bookmarks = createMarks({
  key: '@bookmarked_collections',
  list: 'collections',
  time: 'bookmarkedAt',
  loadError: 'Error loading bookmarked collections data:',
  saveError: 'Error saving bookmarked collections data:',
  announce: DataEventService.emitBookmarkedCollectionsChanged,
  uploadAdded: (collectionId, bookmarkedAt) =>
    UserDataService.addCollectionBookmark({ collectionId, bookmarkedAt }),
  addedFailure: '[Remote addCollectionBookmark failed:]',
  uploadRemoved: UserDataService.removeCollectionBookmark,
  removedFailure: '[Remote removeCollectionBookmark failed:]',
});

/** The collections that the user saved for later. */
export const LocalCollectionsService = {
  bookmarkCollection: (id: number, options?: WriteOptions) =>
    logFailure('Error bookmarking collection:', bookmarks.add([id], options)),
  removeCollectionBookmark: (id: number, options?: WriteOptions) =>
    logFailure('Error removing collection bookmark:', bookmarks.remove(id, options)),
  clearBookmarkedCollections: () => logFailure('Error clearing bookmarked collections:', bookmarks.clear()),

  isCollectionBookmarked: bookmarks.has,
  getBookmarkedCollectionsCount: bookmarks.count,
  getBookmarkedCollections: bookmarks.ids,
  getBookmarkedCollectionsWithMetadata: bookmarks.entries,
  asStored: bookmarks.asStored,
};
