import type { PowerupCounts, PowerupKind } from '@/store/rewards/powerupCounts';
import { usePowerUpBurst } from './usePowerUpBurst';
import { usePowerUpCounts } from './usePowerUpCounts';

/** What a power-up does in the middle of its burst. One that answers `false` did not help, and is not used up. */
export type PowerUpEffect = () => unknown;

/**
 * The power-ups with which the user may help themselves. `prepare` answers what one will do once it takes effect, or
 * nothing when it can't help now.
 */
export function usePowerUps(
  prepare: (kind: PowerupKind) => PowerUpEffect | undefined,
  likelyCounts?: PowerupCounts,
) {
  const { counts, spend } = usePowerUpCounts(likelyCounts);
  const { overlay, isBursting, run } = usePowerUpBurst();

  function help(kind: PowerupKind) {
    if (isBursting) return;
    const takeEffect = prepare(kind);
    if (!takeEffect) return;
    run({
      kind,
      async effect() {
        if ((await takeEffect()) !== false) spend(kind);
      },
    });
  }

  return { counts, burst: overlay, isBursting, help };
}
