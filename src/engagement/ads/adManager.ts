import { createObservable, type Observable } from '@/lib/observable';
import { createTimers } from '@/lib/timers';
import { after } from '@/platform/clock';
import type { Ads, AdUnit, RequestedAd } from '@/platform/outside/ads.types';

interface AdState {
  /** An ad is there to be shown. */
  isLoaded: boolean;
  isLoading: boolean;
  /** An ad covers the app, or is on its way to. */
  isShowing: boolean;
  /** No ad came, though it was asked for several times. */
  hasFailed: boolean;
  /** The user has earned the reward of the ad that is or was on the screen. */
  isEarnedReward: boolean;
  isClosed: boolean;
}

const keywords = [
  'education',
  'learning',
  'science',
  'history',
  'culture',
  'biography',
  'books',
  'knowledge',
  'quiz',
];

const retries = 3;
const firstRetryDelay = 4000;
/** So long the flags of an ad stay after it was closed. */
const restAfterAd = 500;
/** Some networks report the reward only after the ad was closed. */
const patienceForReward = 10_000;

const loading: AdState = {
  isLoaded: false,
  isLoading: true,
  isShowing: false,
  hasFailed: false,
  isEarnedReward: false,
  isClosed: false,
};

/** One ad from the request to its end. */
interface Own {
  ad?: RequestedAd;
  isShown?: boolean;
  onEarned?: () => void;
}

/** Keeps an ad ready for one placement of one screen. */
export function createAdManager({ request }: Pick<Ads, 'request'>, unit: AdUnit) {
  const state = createObservable<AdState>(loading);
  const timers = createTimers();
  let current: Own | undefined;
  let endShowing: ((wasClosed: boolean) => void) | undefined;

  function load(retry = 0) {
    release();
    state.set(loading);
    const own: Own = {};
    current = own;
    const isCurrent = () => current === own;
    own.ad = request(unit, keywords, {
      onLoaded: () => state.set({ isLoaded: true, isLoading: false }),
      onFailed(error) {
        if (own.isShown) own.ad?.release();
        if (!isCurrent()) return;
        if (endShowing) giveUpShowing(error);
        else if (retry < retries) timers.after(firstRetryDelay * 2 ** retry, () => load(retry + 1));
        else state.set({ isLoading: false, hasFailed: true });
      },
      onEarnedReward() {
        own.onEarned?.();
        own.onEarned = undefined;
        if (isCurrent()) state.set({ isEarnedReward: true });
      },
      onClosed() {
        after(patienceForReward, () => own.ad?.release());
        if (!isCurrent()) return;
        state.set({ isClosed: true, isShowing: false });
        timers.after(restAfterAd, load);
        settle(true);
      },
    });
  }

  function settle(wasClosed: boolean) {
    endShowing?.(wasClosed);
    endShowing = undefined;
  }

  function giveUpShowing(error: unknown) {
    console.error('Error al mostrar anuncio, recargando:', error);
    settle(false);
    load();
  }

  /** An ad on the screen outlives its page: its reward counts all the same. */
  function release() {
    timers.clear();
    if (!current?.isShown) current?.ad?.release();
    current = undefined;
  }

  /**
   * Shows the ad that is ready. What it answers then ends with the ad: true when the user closed it, false when it
   * never came up. Without an ad it answers nothing and asks for a new one. `onEarned` is called once, in the moment in
   * which the user has earned the reward.
   */
  function show(onEarned?: () => void): Promise<boolean> | undefined {
    if (endShowing) return undefined;
    const own = current;
    if (!own?.ad || !state.get().isLoaded) {
      console.warn('Anuncio no listo, reintentando carga...');
      load();
      return undefined;
    }
    own.isShown = true;
    own.onEarned = onEarned;
    state.set({ isLoaded: false, isLoading: true, isShowing: true });
    return new Promise((resolve) => {
      endShowing = resolve;
      own.ad?.show().catch((error) => {
        own.ad?.release();
        // The ad may have told of its failure already.
        if (endShowing === resolve) giveUpShowing(error);
      });
    });
  }

  return { state: state as Observable<AdState>, load: () => load(), show, release };
}

export type AdManager = ReturnType<typeof createAdManager>;
