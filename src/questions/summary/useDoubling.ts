import { useState } from 'react';
import { useAdManager } from '@/engagement/ads/useAdManager';
import { LocalExperienceService } from '@/store/progress/LocalExperienceService';

export interface Doubling {
  /** What the user has by now: the XP of the summary, or twice as much. */
  total: number;
  /** Whether the reward of the video is stored, or couldn't be. */
  outcome?: 'doubled' | 'lost';
  /** Whether the video may be offered: not for nothing, not twice, and not when none comes. */
  isOffered: boolean;
  /** The video can start at once. */
  isReady: boolean;
  /** The video is on the screen or its reward is being stored. */
  isBusy: boolean;
  watch: () => void;
}

/** Twice the XP of a summary for a video. It belongs to the whole summary, so that no tap can lose what was earned. */
export function useDoubling(finalXP: number): Doubling {
  const [isStoring, setIsStoring] = useState(false);
  const [outcome, setOutcome] = useState<Doubling['outcome']>();

  async function storeBonus() {
    setIsStoring(true);
    try {
      await LocalExperienceService.addExperience(finalXP);
      setOutcome('doubled');
    } catch {
      // The store has logged it. Nothing is shown that isn't there.
      setOutcome('lost');
    }
    setIsStoring(false);
  }

  const { isLoaded, isShowing, isEarnedReward, hasFailed, showAd } = useAdManager('XP_REWARD', storeBonus);
  const isOffered = finalXP > 0 && !outcome && !hasFailed;
  const isBusy = isShowing || isStoring || (isEarnedReward && !outcome);
  return {
    total: outcome === 'doubled' ? finalXP * 2 : finalXP,
    outcome,
    isOffered,
    isReady: isLoaded && !isBusy,
    isBusy,
    watch() {
      if (isOffered && isLoaded && !isBusy) showAd();
    },
  };
}
