import type { WeeklyEvent } from '../parser/catalogue';

const hour = 3_600_000;
const day = 24 * hour;
const week = 7 * day;
const firstMonday = Date.UTC(1970, 0, 5);

/** Weeks begin on Monday at midnight, UTC, and are counted from the first one of 1970. */
export const weekOf = (time: number) => Math.floor((time - firstMonday) / week);
export const startOfWeek = (number: number) => firstMonday + number * week;

/**
 * The time at which an event runs now or will run next. Each has an id of its own, since what players earn in one week
 * does not count in the next.
 */
export function nextRun({ id, weekday, hours }: WeeklyEvent, now: number) {
  const startIn = (number: number) => startOfWeek(number) + weekday * day;
  let number = weekOf(now) - 1;
  while (startIn(number) + hours * hour <= now) number += 1;
  return { id: number * 100 + id, start: startIn(number), end: startIn(number) + hours * hour };
}
