import { act, fireEvent, render, screen } from '@testing-library/react';
import { PrimaryButton } from '@/ui/press/PrimaryButton';
import { useAdManager } from './useAdManager';

const reward = jest.fn();

function Offer() {
  const { isLoaded, showAd } = useAdManager('POWERUP_REWARD', reward);
  return <PrimaryButton label="Watch" disabled={!isLoaded} onPress={showAd} />;
}

const pass = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms));

async function watch(ms: number) {
  await pass(1000);
  fireEvent.click(screen.getByText('Watch'));
  await pass(ms);
  fireEvent.click(screen.getByLabelText('Close ad'));
  await pass(0);
}

beforeEach(() => {
  jest.useFakeTimers();
  jest.spyOn(console, 'warn').mockImplementation(() => {});
  render(<Offer />);
});
afterEach(() => jest.useRealTimers());

test('an ad that was watched gives its reward once, one that was left early gives none', async () => {
  await watch(4000);
  expect(reward).not.toHaveBeenCalled();
  await watch(5000);
  expect(reward).toHaveBeenCalledTimes(1);
  await watch(5000);
  expect(reward).toHaveBeenCalledTimes(2);
});
