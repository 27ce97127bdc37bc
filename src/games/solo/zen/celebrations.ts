import type { Random } from '@/platform/random.types';

export const streakPictures: readonly number[] = [
  require('@assets/games/streak/crown.png'),
  require('@assets/games/streak/sunglasses.png'),
  require('@assets/games/streak/scholar.png'),
  require('@assets/games/streak/magician.png'),
  require('@assets/games/streak/gem.png'),
  require('@assets/games/streak/party.png'),
  require('@assets/games/streak/rocket.png'),
  require('@assets/games/streak/trophy.png'),
  require('@assets/games/streak/fire.png'),
  require('@assets/games/streak/star.png'),
];

/** Any of the pictures, but never the same twice in a row. */
export function pickRandomStreakIcon(previous: number | undefined, random: Random): number {
  const { length } = streakPictures;
  const drawn = Math.floor(random() * length);
  const index = streakPictures[drawn] === previous ? (drawn + 1) % length : drawn;
  return streakPictures[index] as number;
}
