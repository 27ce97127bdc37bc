import { type DayKey, dayBefore, dayKeyOf } from '@/lib/dayKey';

/** A month of a year; the first is 0. */
export interface Month {
  year: number;
  month: number;
}

export const monthOf = (date: Date): Month => ({ year: date.getFullYear(), month: date.getMonth() });

/** Steps from the first of a month: from the 31st one would land in the month after next. */
export const moveMonth = ({ year, month }: Month, by: number): Month =>
  monthOf(new Date(year, month + by, 1));

export interface CalendarDay {
  day: DayKey;
  date: number;
  /** Today is always painted, done or not. */
  state: 'plain' | 'marked' | 'pending';
  isToday: boolean;
  /** Where a band of days in a row begins and ends. */
  startsBand: boolean;
  endsBand: boolean;
}

/** The days of a month in weeks that begin on Monday; nothing stands where days of other months would be. */
export function weeksOf(
  { year, month }: Month,
  markedDays: readonly DayKey[],
  today: DayKey,
): (CalendarDay | undefined)[][] {
  const marked = new Set(markedDays);
  const count = new Date(year, month + 1, 0).getDate();
  const daysBefore = (new Date(year, month, 1).getDay() + 6) % 7;

  function dayOf(date: number): CalendarDay {
    const day = dayKeyOf(new Date(year, month, date));
    const next = dayKeyOf(new Date(year, month, date + 1));
    const isToday = day === today;
    const isMarked = marked.has(day);
    const isPending = isToday && !isMarked;
    return {
      day,
      date,
      state: isMarked ? 'marked' : isPending ? 'pending' : 'plain',
      isToday,
      startsBand: isPending || !marked.has(dayBefore(day)),
      endsBand: isPending || !marked.has(next),
    };
  }

  const cells = Array.from({ length: Math.ceil((daysBefore + count) / 7) * 7 }, (_, cell) => {
    const date = cell - daysBefore + 1;
    return date >= 1 && date <= count ? dayOf(date) : undefined;
  });
  return Array.from({ length: cells.length / 7 }, (_, week) => cells.slice(week * 7, week * 7 + 7));
}
