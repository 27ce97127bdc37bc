import { t } from '@/i18n/i18n';
import type { CurrentStreak } from '@/store/progress/streak';

export interface MessageInputs {
  currentStreak: CurrentStreak;
  loading: boolean;
  hasFailed: boolean;
}

const pick = (texts: readonly string[], chance: number): string =>
  texts[Math.floor(chance * texts.length)] ?? '';

/** A few words that suit the streak; `chance`, from 0 up to 1, chooses among those that do. */
export function motivationalMessage(
  { currentStreak: { length: days, isActiveToday }, loading, hasFailed }: MessageInputs,
  chance: number,
): string {
  if (hasFailed) return t('streak.messages.error');
  if (loading) return t('streak.messages.loading');
  if (days === 0) {
    return pick(
      [
        t('streak.messages.noStreak.message1'),
        t('streak.messages.noStreak.message2'),
        t('streak.messages.noStreak.message3'),
        t('streak.messages.noStreak.message4'),
      ],
      chance,
    );
  }
  const values = { days, daysText: days === 1 ? t('streak.day') : t('streak.days') };
  const fitting = isActiveToday
    ? [t('streak.messages.active.message1', values), t('streak.messages.active.message2', values)]
    : [
        t('streak.messages.inactive.message1', values),
        t('streak.messages.inactive.message2', values),
        t('streak.messages.inactive.message3', values),
      ];
  return pick(fitting, chance);
}
