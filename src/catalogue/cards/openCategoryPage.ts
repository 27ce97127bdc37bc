import type { Category } from '@contract/categories';
import { pushRoot } from '@/navigation/rootNavigation';

export const openCategoryPage = ({ id, name, image, parent_id, description }: Category) =>
  pushRoot('CategoryScreen', {
    categoryId: String(id),
    categoryTitle: name,
    categoryImage: image ?? '',
    parentId: String(parent_id ?? ''),
    categoryDescription: description ?? '',
  });
