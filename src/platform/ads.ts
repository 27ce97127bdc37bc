import mobileAds, { AdsConsent } from 'react-native-google-mobile-ads';
import type { Ads } from './ports';

export const ads: Ads = {
  askForConsent: async () => {
    await AdsConsent.requestInfoUpdate();
    await AdsConsent.loadAndShowConsentFormIfRequired();
  },
  initialize: async () => {
    await mobileAds().initialize();
  },
};
