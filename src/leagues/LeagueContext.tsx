import { createContext, type ReactNode, useContext, useState } from 'react';

/** How the user's last league week ended. */
export interface LeagueResult {
  league_id_from?: number;
  league_id_to?: number;
  final_xp?: number;
  final_rank?: number;
}

interface LeagueState {
  initialized: boolean;
  result: LeagueResult | null;
  ensureLeagueInit: () => Promise<void>;
}

const LeagueContext = createContext<LeagueState>({
  initialized: false,
  result: null,
  ensureLeagueInit: async () => {},
});

export function LeagueProvider({ children }: { children: ReactNode }) {
  const [initialized, setInitialized] = useState(false);
  const ensureLeagueInit = async () => setInitialized(true);
  return <LeagueContext value={{ initialized, result: null, ensureLeagueInit }}>{children}</LeagueContext>;
}

export const useLeagueContext = () => useContext(LeagueContext);
