import mobileAds, { AdsConsent } from 'react-native-google-mobile-ads';

export interface Ads {
  /** Asks for the consent that the law of the user's country wants, with a form where one is due. */
  askForConsent(): Promise<void>;
  initialize(): Promise<void>;
}

export const ads: Ads = {
  askForConsent: async () => {
    await AdsConsent.requestInfoUpdate();
    await AdsConsent.loadAndShowConsentFormIfRequired();
  },
  initialize: async () => {
    await mobileAds().initialize();
  },
};
