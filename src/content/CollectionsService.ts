import type { CollectionListRequest, CollectionPage } from '@contract/collections';
import { withQuery } from '@/api/restClient';
import { type Asked, requestAsUser, withLanguage } from './requests';

interface CollectionPreviewQuery {
  limit?: number;
  category_ids?: readonly number[];
  ids?: readonly number[];
  language?: string;
}

/** An empty list would restrict to nothing, where the caller means no restriction. */
const unlessEmpty = (ids: readonly number[] = []) => (ids.length > 0 ? ids : undefined);

export const CollectionsService = {
  getCollectionsPreview: ({ category_ids, ids, ...query }: CollectionPreviewQuery = {}) =>
    requestAsUser<CollectionPage>(
      withQuery('/user-collections/preview', {
        ...withLanguage(query),
        category_ids: unlessEmpty(category_ids),
        ids: unlessEmpty(ids),
      }),
    ),
  getCollectionsPaginated: (request: Asked<CollectionListRequest> = {}) =>
    requestAsUser<CollectionPage>('/user-collections/paginated', {
      method: 'POST',
      body: withLanguage(request),
    }),
};
