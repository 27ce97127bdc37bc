import type { Category } from '@contract/categories';
import { t } from '@/i18n/i18n';
import { CategoriesService, type CategoryListQuery, type RandomCategoryQuery } from './CategoriesService';
import { createLoader, type LoaderParts, tellFailure, useSource } from './loader';

interface CategoriesData {
  categories: Category[];
  isLoadingMore: boolean;
  refreshing: boolean;
  hasMore: boolean;
}

const idle = { isLoadingMore: false, refreshing: false };
const initial: CategoriesData = { categories: [], hasMore: true, ...idle };

const failureTexts = () => ({
  title: t('errors.loadCategoriesError'),
  description: t('errors.loadCategoriesErrorDescription'),
});

/** Categories, all at once or page by page. A failure leaves those that are there. */
export function createCategories(
  parts: LoaderParts,
  initialQuery: CategoryListQuery = { page: 1, limit: 10 },
) {
  const { load, state, clearError, abandon } = createLoader(parts, initial, failureTexts, {
    toastsEmptyAnswer: false,
  });
  let shownQuery = initialQuery;
  let isSearching = false;

  function fetchPage(query: CategoryListQuery, refreshing = false) {
    const isFirstPage = query.page === 1;
    return load({
      request: () => CategoriesService.getCategories(query),
      meanwhile: { loading: isFirstPage, isLoadingMore: !isFirstPage, refreshing },
      take: ({ categories = [], has_more }, shown) => {
        shownQuery = query;
        return {
          categories: isFirstPage ? categories : [...shown.categories, ...categories],
          hasMore: has_more,
          ...idle,
        };
      },
      failed: idle,
    });
  }

  const fetchAll =
    <Query extends unknown[]>(ask: (...query: Query) => Promise<{ categories: Category[] }>) =>
    (...query: Query) =>
      load({
        request: () => ask(...query),
        meanwhile: { hasMore: false, ...idle },
        take: ({ categories = [] }) => ({ categories }),
      });

  /** A category by chance, or none; leaves the list as it is. */
  async function fetchRandomCategory(query?: RandomCategoryQuery): Promise<Category | null> {
    try {
      const { category } = await parts.makeAuthenticatedRequest(() =>
        CategoriesService.getRandomCategory(query),
      );
      if (category === undefined) throw new Error('No data received');
      return category;
    } catch (error) {
      tellFailure(parts, error, failureTexts());
      return null;
    }
  }

  return {
    state,
    fetchRandomCategory,
    fetchCategories: (query: CategoryListQuery) => fetchPage(query),
    fetchCategoriesPreview: fetchAll(CategoriesService.getCategoriesPreview),
    fetchCategoriesByIds: fetchAll(CategoriesService.getCategoriesByIds),
    async loadMore() {
      const { hasMore, loading, isLoadingMore } = state.get();
      if (!hasMore || loading || isLoadingMore || isSearching) return;
      await fetchPage({ ...shownQuery, page: (shownQuery.page ?? 1) + 1 });
    },
    refresh: () => fetchPage({ ...shownQuery, page: 1 }, true),
    searchCategories(search: string) {
      isSearching = true;
      return fetchPage({ ...initialQuery, search, page: 1 });
    },
    resetToInitial() {
      isSearching = false;
      return fetchPage({ ...initialQuery, page: 1 }, true);
    },
    clearError,
    abandon,
  };
}

export type Categories = ReturnType<typeof createCategories>;

export const useCategories = (initialQuery?: CategoryListQuery) =>
  useSource((parts) => createCategories(parts, initialQuery));
