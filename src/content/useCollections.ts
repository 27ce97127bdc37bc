import type { Collection, CollectionPage } from '@contract/collections';
import type { Paging } from '@contract/common';
import { t } from '@/i18n/i18n';
import { CollectionsService } from './CollectionsService';
import { createLoader, type LoaderParts, useSource } from './loader';

const initial: { collections: Collection[] } & Partial<Paging> = { collections: [] };

export const collectionsFailure = () => ({
  title: t('errors.loadCollectionsError'),
  description: t('errors.loadCollectionsErrorDescription'),
});

export function createCollections(parts: LoaderParts) {
  const { load, ...loader } = createLoader(parts, initial, collectionsFailure);

  const listOf =
    <Request extends unknown[]>(ask: (...request: Request) => Promise<CollectionPage>) =>
    (...request: Request) =>
      load({
        request: () => ask(...request),
        take: ({ collections = [], has_more, current_page, items_per_page }) => ({
          collections,
          has_more,
          current_page,
          items_per_page,
        }),
        failed: { collections: [] },
      });

  return {
    ...loader,
    fetchCollectionsPreview: listOf(CollectionsService.getCollectionsPreview),
    fetchCollectionsPaginated: listOf(CollectionsService.getCollectionsPaginated),
  };
}

export type Collections = ReturnType<typeof createCollections>;

export const useCollections = () => useSource(createCollections);
