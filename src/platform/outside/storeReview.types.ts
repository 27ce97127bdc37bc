export interface StoreReviewPort {
  isAvailable(): Promise<boolean>;
  /** Answers whether the system took the request; it never tells what the user did. */
  request(): Promise<boolean>;
}
