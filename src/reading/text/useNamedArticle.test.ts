import { act, renderHook } from '@testing-library/react';
import { fakeBackend } from '@/content/testing/fakeBackend';
import { setUser } from '@/platform/testing/fakeIdentity';
import { useNamedArticle } from './useNamedArticle';

jest.mock('@/platform/identity/identity', () => require('@/platform/testing/fakeIdentity'));

const detail = '/user-article/preview/7';

beforeEach(() => {
  jest.useFakeTimers();
  setUser({});
});
afterEach(() => jest.useRealTimers());

test('a missing title and number of questions load after the text, even if the first request fails', async () => {
  const answers: (number | object)[] = [500, { article: { id: 7, title: 'Octopuses', question_count: 5 } }];
  const backend = fakeBackend({ '/user-article': () => answers.shift() ?? 404, '/': {} });
  const { result, rerender } = renderHook(({ hasText }) => useNamedArticle({ bookId: '7' }, hasText), {
    initialProps: { hasText: false },
  });
  await act(() => jest.advanceTimersByTimeAsync(10_000));
  expect(backend.take(detail)).toEqual([]);
  rerender({ hasText: true });
  await act(() => jest.advanceTimersByTimeAsync(10_000));
  expect(backend.take(detail)).toHaveLength(2);
  expect(result.current).toEqual({ bookId: '7', bookTitle: 'Octopuses', numberOfQuestions: 5 });
});

test('a title that is already known is not requested again', async () => {
  const backend = fakeBackend({});
  renderHook(() => useNamedArticle({ bookId: '7', bookTitle: 'Octopuses' }, true));
  await act(() => jest.advanceTimersByTimeAsync(10_000));
  expect(backend.take(detail)).toEqual([]);
});
