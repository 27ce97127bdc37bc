import type { CollectionListRequest } from '../contract/collections';
import type { Catalogue, Collection } from '../parser/catalogue';
import { categoryFilter, newestFirst, pick, titleOrder } from './lists';
import { isFound } from './search';

export function findCollections(
  { collections, categories }: Catalogue,
  request: CollectionListRequest,
): Collection[] {
  const { ids, search, category_id, sort_by: sort, language } = request;
  const listed = ids ? pick(collections, ids) : newestFirst(collections);
  const belongs = category_id === undefined ? () => true : categoryFilter(categories, category_id);
  const found = listed.filter((collection) => {
    const { title, description } = collection.texts[language];
    return belongs(collection) && isFound(search, title, description);
  });
  const byTitle = titleOrder(language);
  if (sort === 'alphabetical') return found.toSorted(byTitle);
  if (sort === 'alphabetical_reverse') return found.toSorted(byTitle).reverse();
  return sort === 'oldest' ? found.reverse() : found;
}
