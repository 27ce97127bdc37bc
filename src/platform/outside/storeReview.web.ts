import type { StoreReviewPort } from './storeReview.types';

/** A browser has no store to review in: callers open the store page instead. */
export const storeReview: StoreReviewPort = {
  isAvailable: async () => false,
  request: async () => false,
};
