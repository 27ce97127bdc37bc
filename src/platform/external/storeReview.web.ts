import type { StoreReviewPort } from './storeReview.types';

/** Browsers have no store to review in; callers open the store page instead. */
export const storeReview: StoreReviewPort = {
  isAvailable: async () => false,
  request: async () => false,
};
