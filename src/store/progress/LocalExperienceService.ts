import { eventTotals, experience, history, redemptions } from './experience/documents';
import { eventOperations } from './experience/events';
import { rewardOperations } from './experience/rewards';
import { totalOperations } from './experience/total';

/** The user's XP: the total and its history, what was earned in events, and which of their rewards were redeemed. */
export const LocalExperienceService = {
  ...totalOperations,
  ...eventOperations,
  ...rewardOperations,
  asStored: {
    total: experience.asStored,
    history: history.asStored,
    events: eventTotals.asStored,
    redeemed: redemptions.asStored,
  },
};
