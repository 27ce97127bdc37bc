import { noteOnDevice } from './deviceLog';
import type { HapticsPort } from './haptics';

export const haptics: HapticsPort = { play: async (pattern) => noteOnDevice('haptic', pattern) };
