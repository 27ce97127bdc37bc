import { haptics } from '@/platform/haptics';
import type { HapticPattern } from '@/platform/ports';
import { LocalMediaPreferencesService } from '@/store/LocalMediaPreferencesService';

const patterns = {
  selection: 'impactLight',
  success: 'notificationSuccess',
  warning: 'notificationWarning',
  error: 'notificationError',
} as const;

export type HapticKind = keyof typeof patterns | HapticPattern;

const patternOf = (kind: HapticKind): HapticPattern =>
  kind in patterns ? patterns[kind as 'selection'] : (kind as HapticPattern);

/** A touch to feel, when the user wants them; nobody waits for it and nobody hears of its failure. */
export async function haptic(kind: HapticKind): Promise<void> {
  try {
    if (await LocalMediaPreferencesService.get('haptics')) await haptics.play(patternOf(kind));
  } catch {
    // A device without haptics plays nothing.
  }
}
