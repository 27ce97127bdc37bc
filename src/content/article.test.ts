import { setUser } from '@/platform/testing/fakeIdentity';
import { showToast } from '@/ui/feedback/toast';
import { fakeBackend } from './testing/fakeBackend';
import { createArticleContent, createArticleDetail } from './useArticleDetail';

jest.mock('@/platform/identity/identity', () => require('@/platform/testing/fakeIdentity'));
jest.mock('@/ui/feedback/toast');

beforeEach(() => {
  jest.clearAllMocks();
  setUser({});
  jest.spyOn(console, 'error').mockImplementation(() => {});
});

test('the first of two calls counts: the other one asks nothing', async () => {
  const { take } = fakeBackend({ '/user-article/preview': { article: { id: 3, title: 'Rome' } } });
  const detail = createArticleDetail();
  await Promise.all([
    detail.fetchArticleDetail({ id: 3, language: 'fr' }),
    detail.fetchArticleDetail({ id: 4 }),
  ]);
  expect(detail.state.get()).toMatchObject({ article: { id: 3, title: 'Rome', categories: [] } });
  expect([take('/user-article/preview/3'), take('/user-article/preview/4')]).toEqual([
    [{ language: 'en' }],
    [],
  ]);
});

test('an answer that comes after the page has closed changes nothing and tells nothing', async () => {
  let answer = (_: unknown) => {};
  fakeBackend({
    '/user-article/preview': () =>
      new Promise((resolve) => {
        answer = resolve;
      }),
  });
  const detail = createArticleDetail();
  const loading = detail.fetchArticleDetail({ id: 3 });
  await new Promise((resolve) => setTimeout(resolve, 10));
  detail.abandon();
  answer(500);
  await loading;
  expect(detail.state.get().error).toBeNull();
  expect(showToast).not.toHaveBeenCalled();
});

test.each([
  ['no longer there', 404, null],
  ['answered by nothing', null, 'Error loading article'],
  ['refused', 500, 'Error loading article'],
])('an article that is %s', async (_, answer, error) => {
  fakeBackend({ '/user-article/preview': () => answer });
  const detail = createArticleDetail();
  await detail.fetchArticleDetail({ id: 3 });
  expect(detail.state.get()).toEqual({ article: undefined, loading: false, error });
  expect(showToast).toHaveBeenCalledTimes(error ? 1 : 0);
});

test.each([
  ['nobody, because the article is gone', 404, [], null],
  ['its pages', { content_pages: [{ page_number: 1 }] }, [{ page_number: 1 }], null],
  ['null', null, undefined, 'Error loading content'],
  ['null in place of its pages', { content_pages: null }, undefined, 'Error loading content'],
])('a text that is answered by %s', async (_, answer, contentPages, error) => {
  fakeBackend({ '/user-article/content/3': () => answer });
  const content = createArticleContent();
  await content.fetchArticleContent({ id: 3 });
  expect(content.state.get()).toEqual({ contentPages, loading: false, error });
});
