import { clampNonNegativeInt, finiteOrZero } from '@/lib/numbers';
import { createDocument, isRecord } from '@/store/documents/document';

interface AdLogicState {
  /** When the last ad came that counts for the pauses between ads. */
  lastAdTimestamp: number;
  gamesPlayedToday: number;
  articlesReadToday: number;
  powerupsRewardedToday: number;
  showcasesRewardedToday: number;
  /** The UTC date to which the counts belong. */
  lastResetDate: string;
}

/** What a day's few rewarded ads are watched for, each with its count. */
const counts = { POWERUP: 'powerupsRewardedToday', SHOWCASE: 'showcasesRewardedToday' } as const;
const rewardedADay = 2;

const gameGap = 3 * 60_000;
const articleGap = 5 * 60_000;

const todayInUtc = () => new Date().toISOString().slice(0, 10);

const newDay = (lastAdTimestamp = 0): AdLogicState => ({
  lastAdTimestamp,
  gamesPlayedToday: 0,
  articlesReadToday: 0,
  powerupsRewardedToday: 0,
  showcasesRewardedToday: 0,
  lastResetDate: todayInUtc(),
});

function decode(stored: unknown): AdLogicState | undefined {
  if (!isRecord(stored)) return undefined;
  const lastAdTimestamp = finiteOrZero(stored.lastAdTimestamp);
  if (stored.lastResetDate !== todayInUtc()) return newDay(lastAdTimestamp);
  return {
    ...stored,
    lastAdTimestamp,
    gamesPlayedToday: clampNonNegativeInt(stored.gamesPlayedToday),
    articlesReadToday: clampNonNegativeInt(stored.articlesReadToday),
    powerupsRewardedToday: clampNonNegativeInt(stored.powerupsRewardedToday),
    showcasesRewardedToday: clampNonNegativeInt(stored.showcasesRewardedToday),
    lastResetDate: stored.lastResetDate,
  };
}

const pacing = createDocument<AdLogicState>('AD_LOGIC_STATE_V3', {
  empty: newDay,
  decode,
  loadError: '[AdLogic] Error leyendo estado, usando default',
  saveError: '[AdLogic] Error guardando estado',
});

/** A count that can't be kept is lost: no ad, and no game, is worth a failure. */
const change = (update: (state: AdLogicState) => AdLogicState) => pacing.change(update).catch(() => newDay());

/** An ad may come after the 2nd, 5th, 8th, … game or article of a day, and never soon after another one. */
const isOpportunity = (count: number, gap: number, { lastAdTimestamp }: AdLogicState) =>
  count >= 2 && (count - 2) % 3 === 0 && Date.now() - lastAdTimestamp >= gap;

/** Decides how often ads may come. */
export const LocalAdLogicService = {
  getState: pacing.read,

  async canShowRewarded(kind: keyof typeof counts) {
    return (await pacing.read())[counts[kind]] < rewardedADay;
  },
  async recordRewardedAd(kind: keyof typeof counts) {
    await change((state) => ({
      ...state,
      [counts[kind]]: state[counts[kind]] + 1,
      lastAdTimestamp: Date.now(),
    }));
  },

  /** Counts a game that has ended, and answers whether an ad may follow it. */
  async checkGameAdOpportunity() {
    const state = await change((state) => ({ ...state, gamesPlayedToday: state.gamesPlayedToday + 1 }));
    return isOpportunity(state.gamesPlayedToday, gameGap, state);
  },

  async markArticleAsRead() {
    await change((state) => ({ ...state, articlesReadToday: state.articlesReadToday + 1 }));
  },
  async checkArticleAdOpportunity() {
    const state = await pacing.read();
    return isOpportunity(state.articlesReadToday, articleGap, state);
  },

  async recordAdShown() {
    await change((state) => ({ ...state, lastAdTimestamp: Date.now() }));
  },
};
