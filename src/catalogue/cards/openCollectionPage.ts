import type { Collection } from '@contract/collections';
import { pushRoot } from '@/navigation/rootNavigation';

export const openCollectionPage = ({ id, title, description }: Collection) =>
  pushRoot('AllArticlesScreen', {
    listId: 'collection-articles',
    listTitle: title,
    listDescription: description || undefined,
    collectionId: id,
  });
