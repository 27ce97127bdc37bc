/** How two players talk about another match. */
export type RematchPhase =
  | 'idle'
  | 'opponent_proposed'
  | 'user_proposed_waiting'
  /** The next match comes. */
  | 'accepted'
  | 'opponent_left'
  /** The user's own. */
  | 'connection_lost';

export type MatchOutcome = 'win' | 'tie' | 'loss';

export function outcomeOf(myScore: number, opponentScore: number): MatchOutcome {
  if (myScore === opponentScore) return 'tie';
  return myScore > opponentScore ? 'win' : 'loss';
}
