import type { Event } from '@contract/events';
import { processImageUrl } from '@/api/mediaUrls';
import type { LoadState } from '@/content/loader';
import { createAllCollections } from '@/content/useAllCollections';
import { createArticlePreview } from '@/content/useArticlePreview';
import { createEvents } from '@/content/useEvents';
import { navigateRoot, pushRoot } from '@/navigation/rootNavigation';
import { withoutStartFrame } from '@/navigation/routes';
import type { LinkTargets } from './followLinks';
import type { LinkKind } from './parseLink';

/** A failure is no answer: its message says all that is known. */
const missing = (type: LinkKind, { error }: LoadState) =>
  error ? undefined : () => navigateRoot('NotFoundScreen', { type });

/** Fetches the records that links name and knows the page of each. */
export function createLinkTargets(): LinkTargets & { abandon: () => void } {
  const articles = createArticlePreview();
  const events = createEvents();
  const collections = createAllCollections();

  return {
    async article(id) {
      await articles.fetchArticlesByIds({ ids: [id] });
      const article = articles.state.get().articles.find((found) => found.id === id);
      if (!article) return missing('article', articles.state.get());
      const mediaSpecs = withoutStartFrame(article.image);
      return () => navigateRoot('BookDetailScreen', { bookId: String(id), mediaSpecs });
    },

    async event(id) {
      await events.fetchEvents({ limit: 50 });
      const event = events.state.get().events.find((found) => found.id === id);
      return event
        ? () => navigateRoot('EventScreen', paramsOf(event))
        : missing('event', events.state.get());
    },

    async collection(id) {
      await collections.fetchCollections({ listId: 'deep-link-check', ids: [id], limit: 1 });
      const collection = collections.state.get().collections.find((found) => found.id === id);
      if (!collection) return missing('collection', collections.state.get());
      return () =>
        pushRoot('AllArticlesScreen', {
          listId: 'collection-articles',
          listTitle: collection.title,
          listDescription: collection.description || undefined,
          showRightIcons: true,
          collectionId: id,
        });
    },

    abandon() {
      for (const source of [articles, events, collections]) source.abandon();
    },
  };
}

const paramsOf = ({ id, title, image, description, ms_to_start, ms_to_end, mode }: Event) => ({
  id,
  title,
  imageUri: processImageUrl(image) ?? '',
  description,
  msToStart: Math.max(0, ms_to_start),
  msToEnd: Math.max(0, ms_to_end),
  mode,
});
