import { t } from '@/i18n/i18n';
import { AppColors } from '@/ui/look/palette';
import type { Theme } from '@/ui/look/theme';

export interface AnswerState {
  /** The user's pick. */
  isSelected: boolean;
  /** The right answer. */
  isCorrect: boolean;
  /** Whether the option tells how it turned out. */
  showResult: boolean;
  /** The question ended because the time ran out: every option has failed then. */
  timeUp?: boolean;
  /** Ruled out. */
  muted?: boolean;
}

export const letterOf = (index: number) => String.fromCharCode(65 + index);

/** What a screen reader calls an option. */
export const optionLabel = (text: string, index: number) =>
  t('games.accessibility.optionLabel', { letter: letterOf(index), text });

export type Outcome = 'right' | 'wrong';

export const outcomeColours: Record<Outcome, string> = { right: '#2E8B34', wrong: '#D32F2F' };

/** What a shown option turned out to be; nothing for a wrong one that nobody chose. */
export function outcomeOf({ isSelected, isCorrect, showResult, timeUp }: AnswerState): Outcome | undefined {
  if (!showResult) return undefined;
  if (timeUp) return 'wrong';
  if (isCorrect) return 'right';
  return isSelected ? 'wrong' : undefined;
}

/** The colours of badge, letter and text. */
export function answerLook(state: AnswerState, { isDark, accent, onAccent, text, faded }: Theme) {
  const white = AppColors.white;
  if (outcomeOf(state)) return { badge: 'rgba(255, 255, 255, 0.25)', letter: white, text: white };
  if (state.showResult) return { badge: 'transparent', letter: text, text };
  if (state.muted) {
    return { badge: isDark ? 'rgba(255,255,255,0.15)' : 'rgba(0,0,0,0.08)', letter: text, text: faded };
  }
  if (state.isSelected) return { badge: isDark ? AppColors.black : white, letter: text, text: onAccent };
  return { badge: accent, letter: onAccent, text };
}
