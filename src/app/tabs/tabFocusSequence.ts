import type { LeagueResult } from '@contract/leagues';
import { createTickets } from '@/lib/tickets';
import { createTimers } from '@/lib/timers';

const noticeDelay = 440;
const rouletteDelay = 1000;
const busyPause = 500;

interface SequenceParts<Notice> {
  /** Holds notices back, and with them all that would follow. */
  isFirstTime: boolean;
  sources: {
    /** As far as it is known by now. */
    leagueResult(): LeagueResult | null;
    /** Asked once; the notices come one per visit. */
    notices(): Promise<readonly Notice[]>;
    canSpinRoulette(): Promise<boolean>;
    /** A yes uses the prompt up. */
    takeRatingPrompt(): Promise<boolean>;
  };
  /** Whether something is up that the user should see to its end. */
  isBusy: () => boolean;
  show: {
    leagueChange(result: LeagueResult): void;
    notice(notice: Notice): void;
    roulette(): void;
    ratingPrompt(): void;
  };
}

/**
 * Decides what the app tells the user of its own accord when the tabs come into view: how their league week ended,
 * else the next notice, and once there is none left the daily roulette and the request for a rating.
 */
export function createTabFocusSequence<Notice>({
  isFirstTime,
  sources,
  isBusy,
  show,
}: SequenceParts<Notice>) {
  const timers = createTimers();
  const visits = createTickets();
  let isHere = false;
  let hasAsked = false;
  let hasSpoken = false;
  let waiting: Notice[] | undefined;
  let isRouletteDue = true;
  let isNewcomer = isFirstTime;
  let lastLeague: string | undefined;

  /** What the user has just earned is not to be covered. */
  function onceFree(step: () => unknown) {
    if (isBusy()) timers.after(busyPause, () => onceFree(step));
    else void step();
  }

  async function loadNotices() {
    hasAsked = true;
    waiting = [...(await sources.notices().catch(() => []))];
    speak();
  }

  function speak() {
    if (!isHere || hasSpoken || !waiting) return;
    if (waiting.length === 0) offerRoulette();
    else if (!isNewcomer) timers.after(noticeDelay, () => onceFree(showNotice));
  }

  /** The result that the user has not been told yet. */
  function newLeagueResult(): LeagueResult | undefined {
    const league = sources.leagueResult();
    return league && keyOf(league) !== lastLeague ? league : undefined;
  }

  function tellLeagueResult() {
    const league = newLeagueResult();
    if (!league) return;
    lastLeague = keyOf(league);
    hasSpoken = true;
    show.leagueChange(league);
  }

  function showNotice() {
    // One that came after the tabs goes first all the same.
    tellLeagueResult();
    if (hasSpoken) return;
    const notice = waiting?.shift();
    if (!notice) return;
    hasSpoken = true;
    show.notice(notice);
  }

  function offerRoulette() {
    if (isRouletteDue) timers.after(rouletteDelay, () => onceFree(openRoulette));
  }

  /** Asks only now: a spin that an earlier run of the app still owed may just have been stored. */
  async function openRoulette() {
    const visit = visits.draw();
    const canSpin = await sources.canSpinRoulette().catch(() => false);
    if (!visit.isLatest()) return;
    if (canSpin) tellLeagueResult();
    if (hasSpoken) return;
    isRouletteDue = false;
    if (canSpin) show.roulette();
  }

  async function askForRating() {
    if (await sources.takeRatingPrompt().catch(() => false)) show.ratingPrompt();
  }

  return {
    /** The tabs came into view, at first or because the pages above them are gone. */
    arrive() {
      isHere = true;
      if (hasAsked) speak();
      else void loadNotices();
    },

    /** Another page covers the tabs. What did not come to pass waits for the next visit. */
    leave() {
      isHere = false;
      hasSpoken = false;
      timers.clear();
      visits.draw();
    },

    /** An app can stay open for many days: each has its notices and its wheel. */
    beginDay() {
      hasAsked = false;
      waiting = undefined;
      isRouletteDue = true;
      isNewcomer = false;
      if (isHere) void loadNotices();
    },

    /** One of the tabs gained focus: by a switch of tabs, or together with all of them. */
    focusTab() {
      if (newLeagueResult()) onceFree(tellLeagueResult);
      else if (!hasSpoken && waiting?.length === 0) onceFree(askForRating);
    },
  };
}

const keyOf = ({ league_id_from, league_id_to, final_xp, final_rank }: LeagueResult) =>
  [league_id_from, league_id_to, final_xp, final_rank].join('-');
