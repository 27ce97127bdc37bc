import type { TextKey } from '@/i18n/keys';
import type { PowerupKind } from '@/store/rewards/powerupCounts';
import { AppColors } from '@/ui/look/palette';

interface PowerUp {
  picture: number;
  color: string;
  title: TextKey;
}

/** How each kind of power-up looks wherever it appears. */
export const POWER_UPS: Record<PowerupKind, PowerUp> = {
  hint: {
    picture: require('@assets/games/powerups/puzzle.png'),
    color: AppColors.hintBackground,
    title: 'powerUps.hint.title',
  },
  freeze: {
    picture: require('@assets/games/powerups/time.png'),
    color: AppColors.freezeBackground,
    title: 'powerUps.freeze.title',
  },
  double: {
    picture: require('@assets/games/powerups/thunder.png'),
    color: AppColors.doubleBackground,
    title: 'powerUps.double.title',
  },
  skip: {
    picture: require('@assets/games/powerups/rewind.png'),
    color: AppColors.skipBackground,
    title: 'powerUps.skip.title',
  },
  shield: {
    picture: require('@assets/games/powerups/heart.png'),
    color: AppColors.shieldBackground,
    title: 'powerUps.shield.title',
  },
};
