import { setUser } from '@/platform/testing/fakeIdentity';
import { fakeBackend } from './testing/fakeBackend';
import { createAllCollections } from './useAllCollections';
import { createEvents } from './useEvents';

jest.mock('@/platform/identity', () => require('@/platform/testing/fakeIdentity'));

beforeEach(() => {
  setUser({});
  jest.spyOn(console, 'error').mockImplementation(() => {});
});

test('events grow page by page; only the loss of the first page empties them', async () => {
  const { parts, answers } = fakeBackend({
    '/user-events': ({ page }) => ({ success: true, events: [{ id: Number(page) }] }),
  });
  const events = createEvents(parts);
  const shown = () => events.state.get().events.map(({ id }) => id);
  await events.fetchEvents();
  const more = events.fetchEvents(2);
  expect(events.state.get().loading).toBe(false);
  await more;
  answers['/user-events'] = { success: false };
  await events.fetchEvents(3);
  expect(shown()).toEqual([1, 2]);
  expect(events.state.get().error).toBe('Error loading events');
  await events.fetchEvents();
  expect(shown()).toEqual([]);
});

test.each([
  ['category-collections', [4, 2]],
  ['saved-collections', undefined],
] as const)('the list "%s" is restricted to the right categories', async (listId, category_id) => {
  const { parts, take } = fakeBackend({ '/user-collections': { collections: [] } });
  const collections = createAllCollections(parts);
  await collections.fetchCollections({ listId, categoryId: [4, 2], sortBy: 'recent', search: 'art' });
  expect(take('/user-collections/paginated')).toEqual([
    { page: 1, limit: 10, sort_by: 'recent', category_id, search: 'art', language: 'en' },
  ]);
});
