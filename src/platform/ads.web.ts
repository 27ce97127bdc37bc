import { noteOnDevice } from './deviceLog';
import type { Ads } from './ports';

export const ads: Ads = {
  askForConsent: async () => noteOnDevice('adConsent'),
  initialize: async () => noteOnDevice('adsInitialized'),
};
