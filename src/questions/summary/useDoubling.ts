import { useState } from 'react';
import { useAdManager } from '@/engagement/ads/useAdManager';
import { LocalExperienceService } from '@/store/progress/LocalExperienceService';

export interface Doubling {
  /** What the user has by now: the XP of the summary, or twice as much. */
  total: number;
  isDoubled: boolean;
  /** Whether the video may be offered: not for nothing, not twice, and not when none comes. */
  isOffered: boolean;
  /** The video can start at once. */
  isReady: boolean;
  /** The video is on the screen or its reward is being stored: nothing may end the summary now. */
  isBusy: boolean;
  /** Answers whether the video comes. */
  watch: () => boolean;
}

/** Twice the XP of a summary for a video. It belongs to the whole summary, so that no tap can lose what was earned. */
export function useDoubling(finalXP: number): Doubling {
  const [bonus, setBonus] = useState<'open' | 'storing' | 'stored' | 'lost'>('open');

  async function storeBonus() {
    setBonus('storing');
    try {
      await LocalExperienceService.addExperience(finalXP);
      setBonus('stored');
    } catch (error) {
      console.error('Error saving extra XP from Ad:', error);
      setBonus('lost');
    }
  }

  const ad = useAdManager('XP_REWARD', () => {
    if (bonus === 'open') void storeBonus();
  });
  const isDoubled = bonus === 'stored';
  const isOffered = finalXP > 0 && bonus === 'open' && !ad.hasFailed;
  return {
    total: isDoubled ? finalXP * 2 : finalXP,
    isDoubled,
    isOffered,
    isReady: ad.isLoaded,
    isBusy: ad.isShowing || bonus === 'storing',
    watch: () => isOffered && ad.isLoaded && ad.showAd(),
  };
}
