const week = 7 * 24 * 3_600_000;
const firstMonday = Date.UTC(1970, 0, 5);

/** Weeks begin on Monday at midnight, UTC, and are counted from the first one of 1970. */
export const weekOf = (time: number) => Math.floor((time - firstMonday) / week);
export const startOfWeek = (number: number) => firstMonday + number * week;
