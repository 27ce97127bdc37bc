/** Which pictures and words celebrate a streak: those of the first days, of its first week, or of the time after. */
export type StreakLook = 'normal' | 'rankup' | 'extended';

/** A stretch of the count, told with one picture. All times are in ms after its start or after one another. */
export interface StreakScene {
  look: StreakLook;
  from: number;
  to: number;
  fireAt: number;
  counterAt: number;
  /** How long each day takes. */
  stepMs: number;
  /** How far the number jumps with each day. */
  pop: number;
  /** How long its words stay; without it there are none. */
  messageMs?: number;
}

const week = 7;
const lastMessageMs = 5000;

const counting = { fireAt: 450, counterAt: 700, stepMs: 900, pop: 1.18 };
const hurrying = { ...counting, stepMs: 350, pop: 1.16 };
const rankingUp = { fireAt: 200, counterAt: 450, stepMs: 800, pop: 1.28 };

/** The way from one length of a streak to another. The step to a whole week is a scene of its own. */
export function streakScenes(from: number, to: number): StreakScene[] {
  if (from >= week || to < week) {
    const look = to >= week ? 'extended' : 'normal';
    return [{ ...counting, look, from, to, messageMs: lastMessageMs }];
  }
  const isMore = to > week;
  const scenes: StreakScene[] = [
    { ...rankingUp, look: 'rankup', from: week - 1, to: week, messageMs: isMore ? 2200 : lastMessageMs },
  ];
  if (from < week - 1) scenes.unshift({ ...hurrying, look: 'normal', from, to: week - 1 });
  if (isMore) scenes.push({ ...counting, look: 'extended', from: week, to, messageMs: lastMessageMs });
  return scenes;
}
