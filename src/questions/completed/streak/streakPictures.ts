import type { StreakLook } from './streakScenes';

export const streakPictures: Record<StreakLook, readonly number[]> = {
  normal: [
    require('@assets/streak/fire1.png'),
    require('@assets/streak/fire2.png'),
    require('@assets/streak/fire3.png'),
    require('@assets/streak/fire4.png'),
    require('@assets/streak/fire5.png'),
  ],
  extended: [
    require('@assets/streak/great1.png'),
    require('@assets/streak/great2.png'),
    require('@assets/streak/great3.png'),
    require('@assets/streak/great4.png'),
    require('@assets/streak/great5.png'),
    require('@assets/streak/great6.png'),
  ],
  rankup: [require('@assets/streakSociety.png')],
};
