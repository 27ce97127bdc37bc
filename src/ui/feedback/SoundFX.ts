import { currentAppState, onAppStateChange } from '@/platform/appState';
import { loadEffect } from '@/platform/effectPlayer';
import { random } from '@/platform/random';
import { LocalMediaPreferencesService } from '@/store/user/LocalMediaPreferencesService';
import { createSoundEffects } from './soundEffects';
import { sounds } from './sounds';

export const SoundFX = createSoundEffects({
  sources: sounds,
  overlapping: ['sumXP', 'typing', 'countUsers', 'selectOption', 'questionsSummary'],
  load: loadEffect,
  isSoundOn: () => LocalMediaPreferencesService.get('sound'),
  random,
});

SoundFX.setActive(currentAppState() === 'active');
onAppStateChange((state) => SoundFX.setActive(state === 'active'));
