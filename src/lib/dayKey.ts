/** A local calendar date as "2026-03-07"; keys compare correctly as texts. */
export type DayKey = string;

const twoDigits = (value: number) => String(value).padStart(2, '0');

export const dayKeyOf = (date: Date): DayKey =>
  `${date.getFullYear()}-${twoDigits(date.getMonth() + 1)}-${twoDigits(date.getDate())}`;

export const getLocalDayKey = (): DayKey => dayKeyOf(new Date());
