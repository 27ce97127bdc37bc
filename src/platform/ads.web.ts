import type { Ads } from './ads';
import { noteOnDevice } from './deviceLog';

export const ads: Ads = {
  askForConsent: async () => noteOnDevice('adConsent'),
  initialize: async () => noteOnDevice('adsInitialized'),
};
