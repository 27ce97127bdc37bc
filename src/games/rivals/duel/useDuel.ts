import { useFocusEffect, useRoute } from '@react-navigation/native';
import { useCallback, useRef, useState } from 'react';
import { ShowcasesService } from '@/content/clients/ShowcasesService';
import { LocalRatingService } from '@/engagement/rating/LocalRatingService';
import { useObservable } from '@/lib/observable';
import type { GameResult, GameSetup } from '@/navigation/routes';
import { useLeaveGuard } from '@/navigation/useLeaveGuard';
import { preloadImage } from '@/platform/device/preload';
import { random } from '@/platform/random';
import { haptic } from '@/ui/feedback/haptic';
import { showLevelToast } from '@/ui/feedback/toast';
import { fetchProgressiveSeven } from '../../kit/gameQuestions';
import { useGameEnding } from '../../kit/useGameEnding';
import { usePlaying } from '../../kit/usePlaying';
import { useGameMusic } from '../../music/useGameMusic';
import { readSelf } from '../match/players';
import { createDuelGame, type DuelResult, type DuelState } from './duelGame';
import type { DuelMatchState } from './duelMatch';
import { playDuelMoment } from './playDuelMoment';

const winBonusXP = 50;

/** For the rival. Its failure is no matter for the user. */
async function fetchPicture() {
  const item = await ShowcasesService.getOneShowcaseItem({ user_is_premium: false, sort_by: 'random' });
  return item?.image;
}

/** From the first question on; who plays again has it in their ears already. */
const wantsMusic = ({ phase, isAgain }: DuelState, { roundNumber, isAnnounced }: DuelMatchState) =>
  phase === 'match' ? isAgain || roundNumber > 1 || !isAnnounced : isAgain && phase !== 'result';

/** A duel as it is played, what each of its matches earns, and the ways on from there. */
export function useDuel() {
  const setup: GameSetup = useRoute().params ?? {};
  const { difficulty = 'medium', useMultiplier = false, eventId } = setup;
  const [gameId] = useState(() => `duel_${Date.now()}`);
  // Only the buttons of the result lead out of a match.
  const { exit } = useLeaveGuard(() => {});
  const { award, showAd, openSummary } = useGameEnding(exit);
  const last = useRef<GameResult>({ floorsCleared: noTower, difficulty, useMultiplier });
  const hasMovedMission = useRef(false);
  const isGoingOn = useRef(false);

  /** Stores what the last match earned; it has been stored already unless that failed. */
  async function awardLast(isFinished = true) {
    const awarded = await award(last.current, { gameId, isFinished, eventId });
    if (awarded.result.dailyPlayDelta) hasMovedMission.current = true;
    return awarded;
  }

  function end({ isFinished, myScore, opponentScore, results, history }: DuelResult) {
    last.current = {
      questionResults: results,
      questions: history,
      useMultiplier,
      streakBonusXP: 0,
      totalPoints: myScore,
      winBonusXP: isFinished && myScore > opponentScore ? winBonusXP : 0,
      difficulty,
      floorsCleared: noTower,
      ...(hasMovedMission.current && { dailyPlayDelta: 1, isMissionPaid: true }),
    };
    void awardLast(isFinished);
  }

  const [game] = useState(() =>
    createDuelGame({
      difficulty,
      random,
      readSelf,
      fetchQuestions: (pattern) => fetchProgressiveSeven(setup, pattern),
      fetchPicture,
      prepare: preloadImage,
      onMoment: playDuelMoment,
      onEnd: end,
    }),
  );
  usePlaying(game);
  const state = useObservable(game.state);
  const match = useObservable(game.match.state);
  useGameMusic('duel', wantsMusic(state, match));
  useFocusEffect(useCallback(() => () => playDuelMoment('lastSecondsOver'), []));

  /** The first way that is taken counts, however long an ad stands before it. */
  async function goOn(way: (xp: number, result: GameResult) => unknown) {
    if (isGoingOn.current) return;
    isGoingOn.current = true;
    const { xp, result } = await awardLast();
    await showAd();
    await way(xp, result);
    isGoingOn.current = false;
  }

  const playOn = (play: () => void, toastMs: number) => () =>
    void goOn((xp) => {
      play();
      haptic('selection');
      showLevelToast(xp, toastMs);
    });

  return {
    ...state,
    match,
    round: useObservable(game.match.round.state),
    pick: game.match.pick,
    prepareHint: game.match.round.prepareHint,
    rematch: playOn(game.rematch, 3500),
    findAnother: playOn(game.findAnother, 4000),
    showResults: () =>
      void goOn(async (_, result) => {
        if (result.winBonusXP) await LocalRatingService.recordTrigger('win_1v1').catch(() => {});
        openSummary(result);
      }),
    /** Without questions there is no match, and nothing to award. */
    leave: () =>
      void goOn(() => openSummary({ questions: last.current.questions, difficulty, useMultiplier })),
  };
}

/** Tells the summary that answers count as much as in a tower, without its floors. */
const noTower = -1;
