export interface StoreReviewPort {
  isAvailable(): Promise<boolean>;
  /** Resolves to whether the system accepted the request. It never tells what the user did. */
  request(): Promise<boolean>;
}
