import { newestFirst } from '../../documents/entries';

export interface ExperienceTransaction {
  id: string;
  /** By how much the total changed, up or down. */
  amount: number;
  timestamp: string;
}

const longestHistory = 100;

export const newestTransactions = (history: readonly ExperienceTransaction[]) =>
  newestFirst(history, ({ timestamp }) => timestamp);

/** Appends; a history that gets too long loses its oldest entries. */
export function withTransaction(
  history: readonly ExperienceTransaction[],
  transaction: ExperienceTransaction,
): ExperienceTransaction[] {
  const longer = [...history, transaction];
  return longer.length > longestHistory ? newestTransactions(longer).slice(0, longestHistory) : longer;
}
