import { act, render } from '@testing-library/react';
import { LocalPowerupService } from '@/store/rewards/LocalPowerupService';
import { type PowerUpEffect, usePowerUps } from './usePowerUps';

jest.mock('@/platform/identity/identity', () => require('@/platform/testing/fakeIdentity'));

beforeEach(async () => {
  localStorage.clear();
  await LocalPowerupService.add('hint', 2);
  jest.useFakeTimers();
});
afterEach(() => jest.useRealTimers());

let powerUps: ReturnType<typeof usePowerUps>;

function Game({ effect }: { effect?: PowerUpEffect }) {
  const own = usePowerUps(() => effect);
  powerUps = own;
  return own.burst;
}

const pass = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms));

test.each<[string, PowerUpEffect | undefined, number]>([
  ['helps costs one', () => true, 1],
  ['needs a while to help costs one', async () => undefined, 1],
  ['comes too late to help costs nothing', () => false, 2],
  ['can’t help now costs nothing', undefined, 2],
])('a power-up that %s, however often it is pressed', async (_, effect, left) => {
  render(<Game effect={effect} />);
  await pass(0);
  act(() => powerUps.help('hint'));
  await pass(300);
  act(() => powerUps.help('hint'));
  await pass(2000);
  expect([powerUps.counts.hint, await LocalPowerupService.getCount('hint')]).toEqual([left, left]);
});
