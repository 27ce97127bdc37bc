import type { MatchSide } from './MatchHead';
import type { VersusPlayer } from './players';

/** How a player stands in a match. */
export interface MatchStanding {
  score: number;
  /** What an answer has just brought, before it is added. */
  gain?: { points: number; isRight: boolean };
  /** Has answered, or let the time pass. */
  isDone: boolean;
}

export const newcomer: MatchStanding = { score: 0, gain: undefined, isDone: false };

/** What the head of a match shows of a player; `isOpen` while answers are awaited. */
export function sideOf(
  player: VersusPlayer | undefined,
  { score, gain, isDone }: MatchStanding,
  isOpen: boolean,
  gainText: (points: number) => string,
): MatchSide {
  return {
    name: player?.name ?? '',
    avatarUrl: player?.avatarUrl ?? null,
    score,
    gain: gain && { text: gainText(gain.points), isGood: gain.isRight },
    isThinking: isOpen && !isDone,
  };
}
