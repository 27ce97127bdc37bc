import type { VideoState } from './EmbeddedVideo.types';

/** By the numbers that the player gives them; of other states nobody needs to know. */
export const videoStates: Record<number, VideoState | undefined> = {
  0: 'ended',
  1: 'playing',
  2: 'paused',
  3: 'buffering',
};
