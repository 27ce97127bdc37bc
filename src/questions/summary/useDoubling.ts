import { useState } from 'react';
import { useAdOffer } from '@/engagement/ads/useAdOffer';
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
  const [outcome, setOutcome] = useState<Doubling['outcome']>();
  const { phase, watch } = useAdOffer('XP_REWARD', {
    store: () =>
      LocalExperienceService.addExperience(finalXP).then(
        () => 'doubled' as const,
        (error) => {
          console.error('Error saving extra XP from Ad:', error);
          return 'lost' as const;
        },
      ),
    show: setOutcome,
  });
  const isOffered = finalXP > 0 && !outcome && phase !== 'failed';
  return {
    total: outcome === 'doubled' ? finalXP * 2 : finalXP,
    outcome,
    isOffered,
    isReady: phase === 'ready',
    isBusy: phase === 'busy',
    watch() {
      if (isOffered) watch();
    },
  };
}
