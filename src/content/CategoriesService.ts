import type {
  CategoriesAnswer,
  CategoryListAnswer,
  CategoryListRequest,
  RandomCategoryAnswer,
} from '@contract/categories';
import { withQuery } from '@/api/restClient';
import { type Asked, requestAsUser, withLanguage } from './requests';

export type CategoryListQuery = Asked<CategoryListRequest>;

interface CategoriesByIds {
  ids: readonly number[];
  language?: string;
}

export interface RandomCategoryQuery {
  exclude_ids?: readonly number[] | string;
  language?: string;
}

const getCategories = (query: CategoryListQuery = {}) =>
  requestAsUser<CategoryListAnswer>(withQuery('/user-categories', withLanguage(query)));

export const CategoriesService = {
  getCategories,
  getCategoriesByParent: (parent_id: number, query?: CategoryListQuery) =>
    getCategories({ ...query, parent_id }),
  searchCategories: (search: string, query?: CategoryListQuery) => getCategories({ ...query, search }),
  getCategoriesPreview: (query: CategoryListQuery = {}) =>
    requestAsUser<CategoriesAnswer>(withQuery('/user-categories/preview', withLanguage(query))),
  getCategoriesByIds: ({ ids, language }: CategoriesByIds) =>
    requestAsUser<CategoriesAnswer>(
      withQuery('/user-categories/by-ids', { ids, ...withLanguage({ language }) }),
    ),
  getRandomCategory: ({ exclude_ids, language }: RandomCategoryQuery = {}) =>
    requestAsUser<RandomCategoryAnswer>(
      withQuery('/user-categories/random', { ...withLanguage({ language }), exclude_ids }),
    ),
};
