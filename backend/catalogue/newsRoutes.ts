import type { FastifyPluginCallbackTypebox } from '@fastify/type-provider-typebox';
import { NewsAnswer, NewsRequest } from '../contract/news';
import { originOf, pictureAddress } from '../media/addresses';
import type { CatalogueOptions } from './articleRoutes';

export const newsRoutes: FastifyPluginCallbackTypebox<CatalogueOptions> = (app, { catalogue }, done) => {
  app.post(
    '/user-news',
    { schema: { body: NewsRequest, response: { 200: NewsAnswer } } },
    async (request) => {
      const { seenIds, language } = request.body;
      const unseen = catalogue.news.filter(({ id }) => !seenIds.includes(id));
      return {
        news: unseen.map(({ id, texts, picture }) => ({
          id,
          type: 'generic_message' as const,
          ...texts[language],
          ...(picture && { image: pictureAddress(originOf(request), 'square', picture) }),
        })),
      };
    },
  );
  done();
};
