import type { Random } from '@/platform/clock';
import type { EffectPlayer, LoadEffect } from '@/platform/ports';

export interface PlayOptions {
  volume?: number;
  rate?: number;
  loop?: boolean;
}

interface Parts<Name extends string> {
  sources: Record<Name, number>;
  /** These may sound several times at once. */
  overlapping: readonly NoInfer<Name>[];
  load: LoadEffect;
  isSoundOn: () => Promise<boolean>;
  random: Random;
}

const playersOfOverlapping = 6;

/** Plays short named sounds over players that stay loaded. Nothing here ever fails its caller. */
export function createSoundEffects<Name extends string>(parts: Parts<Name>) {
  const { sources, overlapping, load, isSoundOn, random } = parts;
  // Players that are still loading count too, so that quick plays don't load more than a name may have.
  const pools = new Map<Name, Promise<EffectPlayer>[]>();
  const voids = new Map<Name, number>();
  let isActive = true;

  const poolOf = (name: Name) => {
    const pool = pools.get(name) ?? [];
    pools.set(name, pool);
    return pool;
  };

  function drop(name: Name, player: Promise<EffectPlayer>) {
    const pool = poolOf(name);
    const index = pool.indexOf(player);
    if (index >= 0) pool.splice(index, 1);
  }

  function takePlayer(name: Name): Promise<EffectPlayer> {
    const pool = poolOf(name);
    const limit = overlapping.includes(name) ? playersOfOverlapping : 1;
    const known = pool[limit === 1 ? 0 : Math.floor(random() * limit)];
    if (pool.length >= limit && known) return known;
    const player = load(sources[name]);
    pool.push(player);
    player.catch(() => drop(name, player));
    return player;
  }

  const stopsOf = (name: Name) => voids.get(name) ?? 0;

  function stop(name: Name) {
    // Also voids the plays that have not begun yet: a loop that is still loading would never end.
    voids.set(name, stopsOf(name) + 1);
    for (const player of poolOf(name)) player.then((loaded) => loaded.stop()).catch(() => {});
  }

  const stopAll = () => {
    for (const name of Object.keys(sources) as Name[]) stop(name);
  };

  return {
    async play(name: Name, { volume = 1, rate = 1, loop = false }: PlayOptions = {}): Promise<void> {
      const stops = stopsOf(name);
      try {
        if (!(await isSoundOn()) || !isActive || stopsOf(name) !== stops) return;
        const taken = takePlayer(name);
        const player = await taken;
        if (stopsOf(name) !== stops) return;
        player.play({ volume, rate, loop }, (succeeded) => {
          if (succeeded) return;
          drop(name, taken);
          player.release();
        });
      } catch {
        // A sound that cannot be loaded is silent.
      }
    },
    stop,
    stopAll,
    setActive(active: boolean) {
      if (isActive && !active) stopAll();
      isActive = active;
    },
  };
}
