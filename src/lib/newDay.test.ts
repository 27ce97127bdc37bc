import { onNewDay } from './newDay';

const comeBack = () => document.dispatchEvent(new Event('visibilitychange'));

beforeEach(() => jest.useFakeTimers({ now: new Date(2026, 2, 7, 23, 59) }));
afterEach(() => jest.useRealTimers());

test('a new day is told once: at midnight, or when the phone wakes up later', () => {
  const tell = jest.fn();
  const ignore = onNewDay(tell);
  jest.advanceTimersByTime(59_000);
  comeBack();
  expect(tell).not.toHaveBeenCalled();
  jest.advanceTimersByTime(2000);
  comeBack();
  expect(tell).toHaveBeenCalledTimes(1);
  // Asleep, with its timers, until the day after.
  jest.setSystemTime(new Date(2026, 2, 9, 8));
  comeBack();
  expect(tell).toHaveBeenCalledTimes(2);
  ignore();
  jest.advanceTimersByTime(48 * 3_600_000);
  comeBack();
  expect(tell).toHaveBeenCalledTimes(2);
});
