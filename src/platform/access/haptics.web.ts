import { noteOnDevice } from '../deviceLog';
import type { HapticsPort } from '../ports';

export const haptics: HapticsPort = { play: async (pattern) => noteOnDevice('haptic', pattern) };
