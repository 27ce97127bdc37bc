import { eventOperations } from './experience/events';
import { rewardOperations } from './experience/rewards';
import { totalOperations } from './experience/total';

/** The user's XP: the total and its history, what was earned in events, and which of their rewards were redeemed. */
export const LocalExperienceService = { ...totalOperations, ...eventOperations, ...rewardOperations };
