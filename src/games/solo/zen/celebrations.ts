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

/** Draws any of the pictures, but never the same twice in a row. */
export function createPictureDraw(random: Random) {
  const { length } = streakPictures;
  let last: number | undefined;
  return () => {
    const drawn = Math.floor(random() * length);
    last = drawn === last ? (drawn + 1) % length : drawn;
    return streakPictures[last] as number;
  };
}
