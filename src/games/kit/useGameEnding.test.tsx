import { renderHook } from '@testing-library/react';
import { useGameEnding } from './useGameEnding';

let mockCloseAd = () => {};

jest.mock('@/platform/identity/identity', () => require('@/platform/testing/fakeIdentity'));
jest.mock('@react-navigation/native', () => ({
  ...jest.requireActual('@react-navigation/native'),
  useNavigation: () => ({}),
}));
jest.mock('@/engagement/ads/useInterstitialManager', () => ({
  useInterstitialManager: () => ({
    showInterstitialIfAppropriate: () =>
      new Promise<void>((resolve) => {
        mockCloseAd = resolve;
      }),
  }),
}));

test('a match whose page went during an ad does not go on unseen', async () => {
  const { result, unmount } = renderHook(() => useGameEnding((step) => step()));
  const first = result.current.showAd();
  mockCloseAd();
  await expect(first).resolves.toBe(true);
  const second = result.current.showAd();
  unmount();
  mockCloseAd();
  await expect(second).resolves.toBe(false);
});
