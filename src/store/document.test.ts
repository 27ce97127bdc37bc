import { keyValueStore } from '@/platform/keyValueStore';
import { createDocument, hasList, withAllStoresLocked } from './document';

const key = '@test';
const list = createDocument<{ items: number[] }>(key, {
  empty: () => ({ items: [] }),
  accepts: hasList('items'),
  loadError: 'load:',
  saveError: 'save:',
});
const add = (item: number) => list.change(({ items }) => ({ items: [...items, item] }));
const stored = () => JSON.parse(localStorage.getItem(key) ?? 'null');

beforeEach(() => {
  localStorage.clear();
  jest.spyOn(console, 'error').mockImplementation(() => {});
});
afterEach(() => jest.restoreAllMocks());

test('changes made at once are all kept, in call order', async () => {
  await Promise.all([add(1), add(2), add(3)]);
  expect(stored()).toEqual({ items: [1, 2, 3] });
});

test.each([
  ['broken JSON', '{"items":'],
  ['another shape', '{"items":"none"}'],
  ['a bare value', '7'],
  ['null', 'null'],
])('%s reads as empty, and the next change replaces it', async (_, text) => {
  localStorage.setItem(key, text);
  await expect(list.read()).resolves.toEqual({ items: [] });
  await add(4);
  expect(stored()).toEqual({ items: [4] });
});

test('a storage that cannot be read for a moment does not cost the user the document', async () => {
  await add(1);
  const saved = jest.fn();
  jest
    .spyOn(keyValueStore, 'get')
    .mockRejectedValueOnce(new Error('busy'))
    .mockRejectedValueOnce(new Error('busy'));
  await expect(list.read()).resolves.toEqual({ items: [] });
  await expect(list.change(() => ({ items: [9] }), saved)).rejects.toThrow('busy');
  expect(saved).not.toHaveBeenCalled();
  expect(stored()).toEqual({ items: [1] });
});

test('a write in flight cannot bring back what a wipe removed', async () => {
  await add(1);
  const writing = add(2);
  await withAllStoresLocked(async () => localStorage.clear());
  await writing;
  expect(stored()).toBeNull();
});
