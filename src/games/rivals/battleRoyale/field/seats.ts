import type { Random } from '@/platform/random.types';
import { shuffleArray } from '@/questions/rules/shuffle';

/** The user; the others are numbered in the order in which they would last. */
export const user = 0;

/** In a field as square as it goes; the last three stand side by side. */
export const columnsFor = (count: number) => (count <= 3 ? Math.max(1, count) : Math.ceil(Math.sqrt(count)));

/** Who sits where when so many are left: the user in the middle, the others anywhere. */
export function seatPlayers(count: number, random: Random): number[] {
  const others = Array.from({ length: Math.max(0, count - 1) }, (_, index) => index + 1);
  const seats = shuffleArray(others, random);
  const columns = columnsFor(count);
  const rows = Math.ceil(count / columns);
  seats.splice(Math.floor((rows - 1) / 2) * columns + Math.floor((columns - 1) / 2), 0, user);
  return seats;
}
