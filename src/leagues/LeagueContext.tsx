import type { LeagueInit, LeagueResult } from '@contract/leagues';
import { createContext, type ReactNode, useContext, useRef, useState } from 'react';
import { requestOpenly } from '@/content/clients/requests';

interface LeagueState {
  /** Whether the league has been asked for, with or without success. */
  initialized: boolean;
  /** How the user's last league week ended, until they have been shown. */
  result: LeagueResult | null;
  ensureLeagueInit: () => Promise<void>;
}

const LeagueContext = createContext<LeagueState>({
  initialized: false,
  result: null,
  ensureLeagueInit: async () => {},
});

/** The app goes on without a league when there is none to be had. */
const readResult = () =>
  requestOpenly<LeagueInit | null>('/user-leagues/init').then(
    (answer) => answer?.result ?? null,
    () => null,
  );

export function LeagueProvider({ children }: { children: ReactNode }) {
  const [initialized, setInitialized] = useState(false);
  const [result, setResult] = useState<LeagueResult | null>(null);
  const asking = useRef<Promise<void> | undefined>(undefined);

  async function ask() {
    setResult(await readResult());
    setInitialized(true);
  }

  function ensureLeagueInit(): Promise<void> {
    asking.current ??= ask();
    return asking.current;
  }

  return <LeagueContext value={{ initialized, result, ensureLeagueInit }}>{children}</LeagueContext>;
}

export const useLeagueContext = () => useContext(LeagueContext);
