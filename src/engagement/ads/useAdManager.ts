import { useEffect, useEffectEvent, useState } from 'react';
import { useObservable } from '@/lib/observable';
import { ads } from '@/platform/outside/ads';
import { createAdManager } from './adManager';
import { type AdPlacement, getAdUnit } from './adUnits';

export function useManager(placement: AdPlacement) {
  const [manager] = useState(() => createAdManager(ads, getAdUnit(placement)));
  useEffect(() => {
    manager.load();
    return manager.release;
  }, [manager]);
  return manager;
}

/**
 * Has an ad ready for as long as the screen is there. `onReward` gives what was promised: it is called once for
 * each ad that was closed after its reward had been earned.
 */
export function useAdManager(placement: AdPlacement, onReward: () => void = () => {}) {
  const manager = useManager(placement);
  const state = useObservable(manager.state);
  const reward = useEffectEvent(onReward);
  const isDue = state.isEarnedReward && state.isClosed;
  useEffect(() => {
    if (isDue) reward();
  }, [isDue]);
  /** Answers whether an ad comes. */
  const showAd = () => manager.show() !== undefined;
  return { ...state, showAd };
}
