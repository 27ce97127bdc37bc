import { createContext, type ReactNode, useContext, useRef, useState } from 'react';
import { ads } from '@/platform/ads';

interface AdMobState {
  isAdMobReady: boolean;
  initAdMob: () => Promise<void>;
}

const AdMobContext = createContext<AdMobState>({ isAdMobReady: false, initAdMob: async () => {} });

export function AdMobProvider({ children }: { children: ReactNode }) {
  const [isAdMobReady, setIsAdMobReady] = useState(false);
  const starting = useRef<Promise<void> | undefined>(undefined);

  async function start() {
    await ads.askForConsent().catch((error) => console.error('Error asking for ad consent:', error));
    await ads.initialize();
    setIsAdMobReady(true);
  }

  /** Does nothing while the ads are starting or ready; after a failure the next call tries again. */
  function initAdMob(): Promise<void> {
    starting.current ??= start().catch((error) => {
      starting.current = undefined;
      console.error('Error initializing ads:', error);
    });
    return starting.current;
  }

  return <AdMobContext value={{ isAdMobReady, initAdMob }}>{children}</AdMobContext>;
}

export const useAdMob = () => useContext(AdMobContext);
