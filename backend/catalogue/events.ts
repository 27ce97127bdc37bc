import type { GameEvent } from '../parser/events';
import { startOfWeek, weekOf } from './week';

const day = 24 * 3_600_000;

/**
 * When an event runs now or will run next; one that does not come again may be over. Each run has an id of its own,
 * since what players earn in one week does not count in the next.
 */
export function nextRun({ id, begins, lasts }: GameEvent, now: number, serverStart: number) {
  const run = (start: number) => ({ id: weekOf(start) * 100 + id, start, end: start + lasts });
  if ('afterStart' in begins) return run(serverStart + begins.afterStart);
  const startIn = (week: number) => startOfWeek(week) + begins.weekday * day;
  let week = weekOf(now) - 1;
  while (startIn(week) + lasts <= now) week += 1;
  return run(startIn(week));
}

export const eventOfRun = (events: GameEvent[], run: number) => events.find(({ id }) => id === run % 100);
