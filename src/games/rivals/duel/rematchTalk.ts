import { createObservable, type Observable } from '@/lib/observable';
import { createTimers } from '@/lib/timers';
import type { Random } from '@/platform/random.types';
import type { MatchOutcome, RematchPhase } from '../match/rematch';

interface TalkParts {
  random: Random;
  /** The user's own. */
  outcome: MatchOutcome;
  /** An answer of the rival's that the user waits for, or that they wait. */
  onWord: (word: 'waiting' | 'accepted' | 'refused') => void;
  /** Both want another match; once. */
  onRematch: () => void;
}

const patienceMs = 10_000;
const firstThoughtMs = 520;
const decisionMs = 900;
const chanceToAct = 0.35;
const chanceToVanish = 0.08;

/** How the simulated rival behaves after a match: it may ask for another one, answers when asked, and leaves in time. */
export function createRematchTalk({ random, outcome, onWord, onRematch }: TalkParts) {
  const state = createObservable<{ phase: RematchPhase }>({ phase: 'idle' });
  const timers = createTimers();
  const isIn = (...phases: RematchPhase[]) => phases.includes(state.get().phase);
  const go = (phase: RematchPhase) => state.set({ phase });

  function agree(afterMs: number) {
    timers.clear();
    go('accepted');
    timers.after(afterMs, onRematch);
  }

  function propose() {
    if (!isIn('idle')) return;
    if (random() < chanceToVanish) {
      go('opponent_left');
      return;
    }
    go('opponent_proposed');
    timers.after(patienceMs, () => isIn('opponent_proposed') && go('opponent_left'));
  }

  /** Who has lost wants another try. */
  function isWilling() {
    if (outcome === 'tie') return random() < 0.6;
    return outcome === 'win' ? random() < 0.5 : random() < 0.7 + 0.2 * random();
  }

  function answer() {
    if (!isIn('user_proposed_waiting')) return;
    if (random() < chanceToVanish) go('opponent_left');
    else if (isWilling()) {
      agree(550);
      onWord('accepted');
    } else {
      go('opponent_left');
      onWord('refused');
    }
  }

  return {
    state: state as Observable<{ phase: RematchPhase }>,

    start() {
      timers.after(firstThoughtMs, () => {
        if (random() < chanceToAct) timers.after(decisionMs, propose);
      });
      timers.after(patienceMs, () => isIn('idle', 'user_proposed_waiting') && go('opponent_left'));
    },

    propose() {
      if (!isIn('idle')) return;
      go('user_proposed_waiting');
      onWord('waiting');
      timers.after(1400 + Math.floor(random() * 1200), answer);
    },

    accept() {
      if (isIn('opponent_proposed')) agree(450);
    },

    /** The user takes another way. */
    stop: timers.clear,
  };
}
