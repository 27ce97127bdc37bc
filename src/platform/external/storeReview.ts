import * as StoreReview from 'expo-store-review';
import type { StoreReviewPort } from './storeReview.types';

export const storeReview: StoreReviewPort = {
  isAvailable: () => StoreReview.isAvailableAsync(),
  request: async () => {
    await StoreReview.requestReview();
    return true;
  },
};
