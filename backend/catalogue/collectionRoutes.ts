import type { FastifyPluginCallbackTypebox } from '@fastify/type-provider-typebox';
import { CollectionListRequest, CollectionPage, CollectionPreviewRequest } from '../contract/collections';
import { answersFor } from './answers';
import type { CatalogueOptions } from './articleRoutes';
import { findCollections } from './collections';
import { idsIn, pageOf } from './lists';

export const collectionRoutes: FastifyPluginCallbackTypebox<CatalogueOptions> = (
  app,
  { catalogue, hasVoice },
  done,
) => {
  const answers = answersFor(hasVoice);

  app.get(
    '/user-collections/preview',
    { schema: { querystring: CollectionPreviewRequest, response: { 200: CollectionPage } } },
    async (request) => {
      const { language, limit, category_ids, ids } = request.query;
      const found = findCollections(catalogue, {
        language,
        ...(category_ids && { category_id: idsIn(category_ids) }),
        ...(ids !== undefined && { ids: idsIn(ids) }),
      });
      const { items, paging } = pageOf(found, 1, limit);
      return { collections: items.map(answers(request, language).collection), ...paging };
    },
  );

  app.post(
    '/user-collections/paginated',
    { schema: { body: CollectionListRequest, response: { 200: CollectionPage } } },
    async (request) => {
      const { language, page, limit } = request.body;
      const { items, paging } = pageOf(findCollections(catalogue, request.body), page, limit);
      return { collections: items.map(answers(request, language).collection), ...paging };
    },
  );
  done();
};
