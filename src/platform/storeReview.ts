import * as StoreReview from 'expo-store-review';

export interface StoreReviewPort {
  isAvailable(): Promise<boolean>;
  /** Answers whether the system took the request; it never tells what the user did. */
  request(): Promise<boolean>;
}

export const storeReview: StoreReviewPort = {
  isAvailable: () => StoreReview.isAvailableAsync(),
  request: async () => {
    await StoreReview.requestReview();
    return true;
  },
};
