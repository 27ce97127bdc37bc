import type { Collection, CollectionSort } from '@contract/collections';
import { t } from '@/i18n/i18n';
import { size } from '@/ui/device';
import { CollectionsService } from './CollectionsService';
import { createLoader, type LoaderParts, useSource } from './loader';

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

const failureTexts = () => ({
  title: t('errors.loadCollectionsError'),
  description: t('errors.loadCollectionsErrorDescription'),
});

/** A list of collections, page by page. */
export function createAllCollections(parts: LoaderParts) {
  const { load, state, clearError, abandon } = createLoader(parts, initial, failureTexts);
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
