import type { FastifyPluginCallbackTypebox } from '@fastify/type-provider-typebox';
import {
  CategoriesAnswer,
  CategoriesByIdsRequest,
  CategoryListAnswer,
  CategoryListRequest,
  CategoryPreviewRequest,
  RandomCategoryAnswer,
  RandomCategoryRequest,
} from '../contract/categories';
import { answersFor } from './answers';
import type { CatalogueOptions } from './articleRoutes';
import { idsIn, isFound, pageOf, pick } from './lists';
import { fillsEveryLevel } from './questions';

export const categoryRoutes: FastifyPluginCallbackTypebox<CatalogueOptions> = (
  app,
  { catalogue, hasVoice },
  done,
) => {
  const { categories, generalQuestions } = catalogue;
  const answers = answersFor(hasVoice);
  const withQuestions = categories.filter(({ id }) => generalQuestions.has(id));

  app.get(
    '/user-categories',
    { schema: { querystring: CategoryListRequest, response: { 200: CategoryListAnswer } } },
    async (request) => {
      const { language, page, limit, parent_id, search } = request.query;
      const found = categories.filter(
        ({ parentId, texts }) =>
          (parent_id === undefined || parentId === parent_id) && isFound(search, texts[language].title),
      );
      const { items, paging } = pageOf(found, page, limit);
      return { categories: items.map(answers(request, language).category), has_more: paging.has_more };
    },
  );

  app.get(
    '/user-categories/preview',
    { schema: { querystring: CategoryPreviewRequest, response: { 200: CategoriesAnswer } } },
    async (request) => {
      const roots = categories.filter(({ parentId }) => parentId === undefined);
      return { categories: roots.map(answers(request, request.query.language).category) };
    },
  );

  app.get(
    '/user-categories/by-ids',
    { schema: { querystring: CategoriesByIdsRequest, response: { 200: CategoriesAnswer } } },
    async (request) => {
      const { ids, language } = request.query;
      return { categories: pick(categories, idsIn(ids)).map(answers(request, language).category) };
    },
  );

  app.get(
    '/user-categories/random',
    { schema: { querystring: RandomCategoryRequest, response: { 200: RandomCategoryAnswer } } },
    async (request) => {
      const { language, exclude_ids } = request.query;
      const excluded = idsIn(exclude_ids);
      const left = withQuestions.filter(({ id }) => !excluded.includes(id));
      const best = left.filter(({ id }) => fillsEveryLevel(catalogue, id));
      const candidates = best.length > 0 ? best : left;
      const drawn = candidates[Math.floor(Math.random() * candidates.length)];
      return { category: drawn ? answers(request, language).category(drawn) : null };
    },
  );
  done();
};
