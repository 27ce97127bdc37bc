import { createReturnWatch } from './returnWatch';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test('the app comes back by itself, and does not flicker when the connection is lost again at once', async () => {
  const isBack = jest.fn(async () => false);
  const onReturn = jest.fn();
  const watch = createReturnWatch({ isBack });

  watch(onReturn);
  await jest.advanceTimersByTimeAsync(3_000 + 6_000);
  expect([isBack.mock.calls.length, onReturn.mock.calls.length]).toEqual([2, 0]);
  isBack.mockResolvedValue(true);
  await jest.advanceTimersByTimeAsync(12_000);
  expect(onReturn).toHaveBeenCalledTimes(1);

  watch(onReturn);
  await jest.advanceTimersByTimeAsync(12_000);
  expect(onReturn).toHaveBeenCalledTimes(1);
  await jest.advanceTimersByTimeAsync(12_000);
  expect(onReturn).toHaveBeenCalledTimes(2);
});

test('a screen that is gone hears nothing', async () => {
  const onReturn = jest.fn();
  const stop = createReturnWatch({ isBack: async () => true })(onReturn);
  stop();
  await jest.advanceTimersByTimeAsync(60_000);
  expect(onReturn).not.toHaveBeenCalled();
});

test('what waits together is told together, by one look at a time', async () => {
  const isBack = jest.fn(async () => true);
  const told: string[] = [];
  const watch = createReturnWatch({ isBack });
  const stop = watch(() => told.push('left'));
  watch(() => told.push('row'));
  watch(() => told.push('banner'));
  stop();
  await jest.advanceTimersByTimeAsync(3_000);
  expect([told, isBack.mock.calls.length]).toEqual([['row', 'banner'], 1]);
});
