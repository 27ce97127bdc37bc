import type { Collection, CollectionSort } from '@contract/collections';
import { size } from '@/ui/look/device';
import { CollectionsService } from './CollectionsService';
import { createLoader, type LoaderParts, useSource } from './loader';
import { collectionsFailure } from './useCollections';

interface CollectionListQuery {
  /** Which list asks; only that of a category is restricted to `categoryId`. */
  listId: 'recent-collections' | 'category-collections' | 'saved-collections' | 'deep-link-check';
  page?: number;
  search?: string;
  categoryId?: number | number[];
  sortBy?: CollectionSort;
  ids?: number[];
  limit?: number;
}

const initial: { collections: Collection[] } = { collections: [] };
const pageSize = size({ phone: 10, tablet: 20 });

/** A list of collections, page by page. */
export function createAllCollections(parts: LoaderParts) {
  const { load, state, clearError, abandon } = createLoader(parts, initial, collectionsFailure);
  return {
    state,
    clearError,
    abandon,
    fetchCollections({ listId, page = 1, search = '', categoryId, sortBy, ids, limit }: CollectionListQuery) {
      const isFirstPage = page === 1;
      return load({
        request: () =>
          CollectionsService.getCollectionsPaginated({
            page,
            limit: limit ?? pageSize,
            ids,
            sort_by: sortBy,
            category_id: listId === 'category-collections' ? categoryId : undefined,
            search,
          }),
        meanwhile: { loading: isFirstPage },
        take: ({ collections }, shown) => ({
          collections: isFirstPage ? collections : [...shown.collections, ...collections],
        }),
        failed: isFirstPage ? { collections: [] } : undefined,
      });
    },
  };
}

export const useAllCollections = () => useSource(createAllCollections);
