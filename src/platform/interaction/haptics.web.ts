import { noteOnDevice } from '../deviceLog';
import type { HapticsPort } from './haptics.types';

export const haptics: HapticsPort = { play: async (pattern) => noteOnDevice('haptic', pattern) };
