import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useEffect } from 'react';
import { useSource } from '@/content/loader';
import { useTimers } from '@/ui/motion/useTimers';
import { LeaguesService } from '../LeaguesService';
import { createLeagueRanking, type FirstPageCache } from './leagueRanking';

/** Who steps through the tiers looks at most of them for a moment only. */
const pause = 500;

interface RankingQuery {
  leagueId: number;
  searchUser: boolean;
  firstPageCache: FirstPageCache;
}

/** The ranking of a tier, for as long as it is in front; another tier needs a component of its own. */
export function useLeagueRanking(query: RankingQuery) {
  const { isCurrent, fetchRanking, recover, ...ranking } = useSource(() =>
    createLeagueRanking({ ...query, getLeagueRanking: LeaguesService.getLeagueRanking }),
  );
  const timers = useTimers();
  useEffect(() => {
    if (!isCurrent) timers.after(pause, fetchRanking);
  }, [isCurrent, fetchRanking, timers]);
  useFocusEffect(
    useCallback(() => {
      void recover();
    }, [recover]),
  );
  return { ...ranking, fetchRanking };
}
