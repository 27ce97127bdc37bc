export interface AdUnit {
  id: string;
  type: 'rewarded' | 'interstitial';
}

export interface AdEvents {
  onLoaded(): void;
  /** No ad came, or one that came could not be shown. */
  onFailed(error: unknown): void;
  onEarnedReward(): void;
  onClosed(): void;
}

/** One full-screen ad on its way to the user. */
export interface RequestedAd {
  /** Rejects when the ad doesn't come up. */
  show(): Promise<void>;
  /** Nothing more is heard of it. */
  release(): void;
}

export interface AdConsent {
  isFormAvailable: boolean;
  isRequired: boolean;
  canRequestAds: boolean;
}

export interface Ads {
  /** Asks the consent service what the law of the user's country wants. */
  updateConsent(): Promise<AdConsent>;
  readConsent(): Promise<AdConsent>;
  /** Ends when the user has answered. */
  askForConsent(): Promise<void>;
  showPrivacyOptions(): Promise<void>;
  /** Tells the networks that sell through ours. */
  passOnConsent(isGiven: boolean): Promise<void>;
  initialize(): Promise<void>;
  /** Units that show samples: for builds without units of their own. */
  sampleUnits: Record<AdUnit['type'], string>;
  request(unit: AdUnit, keywords: string[], events: AdEvents): RequestedAd;
}
