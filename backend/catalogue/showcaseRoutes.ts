import type { FastifyPluginCallbackTypebox } from '@fastify/type-provider-typebox';
import Type from 'typebox';
import { Failure, Id, type Language } from '../contract/common';
import {
  OneShowcaseItemAnswer,
  OneShowcaseItemRequest,
  type ShowcaseItem,
  ShowcaseItemPage,
  ShowcaseItemsRequest,
  ShowcaseListRequest,
  ShowcasePage,
} from '../contract/showcases';
import { originOf, prizeAddress } from '../media/addresses';
import type { Prize } from '../parser/showcases';
import type { CatalogueOptions } from './articleRoutes';
import { newestFirst, pageOf, titleOrder } from './lists';

const itemOf = (request: { host: string }, language: Language, prize: Prize): ShowcaseItem => ({
  id: prize.id,
  name: prize.names[language],
  image: prizeAddress(originOf(request), prize),
  is_premium: false,
});

export const showcaseRoutes: FastifyPluginCallbackTypebox<CatalogueOptions> = (
  app,
  { catalogue: { showcases } },
  done,
) => {
  app.post(
    '/user-showcases',
    { schema: { body: ShowcaseListRequest, response: { 200: ShowcasePage } } },
    async ({ body: { language, page, limit } }) => {
      const { items, paging } = pageOf(showcases.toSorted(titleOrder(language)), page, limit);
      return { showcases: items.map(({ id, texts }) => ({ id, title: texts[language].title })), ...paging };
    },
  );

  app.post(
    '/user-showcases/:id',
    {
      schema: {
        params: Type.Object({ id: Id }),
        body: ShowcaseItemsRequest,
        response: { 200: ShowcaseItemPage, 404: Failure },
      },
    },
    async (request, reply) => {
      const { language, page, limit } = request.body;
      const showcase = showcases.find(({ id }) => id === request.params.id);
      if (!showcase) return reply.code(404).send({ error: 'ShowcaseNotFound' });
      const { items, paging } = pageOf(newestFirst(showcase.prizes), page, limit);
      return { items: items.map((prize) => itemOf(request, language, prize)), ...paging };
    },
  );

  app.post(
    '/user-showcases/one',
    { schema: { body: OneShowcaseItemRequest, response: { 200: OneShowcaseItemAnswer } } },
    async (request) => {
      const { language, exclude_ids = [] } = request.body;
      const owned = new Set(exclude_ids);
      const left = showcases.flatMap(({ id: showcaseId, prizes }) =>
        prizes.filter(({ id }) => !owned.has(id)).map((prize) => ({ prize, showcaseId })),
      );
      const drawn = left[Math.floor(Math.random() * left.length)];
      return {
        item: drawn ? { ...itemOf(request, language, drawn.prize), showcaseId: drawn.showcaseId } : null,
      };
    },
  );
  done();
};
