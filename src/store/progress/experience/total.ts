import { UserDataService } from '@/api/UserDataService';
import { finiteOrZero } from '@/lib/numbers';
import { random } from '@/platform/random';
import { DataEventService } from '../../DataEventService';
import { logFailure } from '../../documents/document';
import { onBehalfOfPresentUser, upload, type WriteOptions } from '../../documents/upload';
import { experience, experienceLock, history } from './documents';
import { newestTransactions, withTransaction } from './history';

const transactionId = (letters: number) => {
  const drawn = random().toString(36);
  return `${Date.now()}_${drawn.slice(2, 2 + letters)}`;
};

async function addToHistory(amount: number, timestamp: string) {
  try {
    const transactions = await history.unlocked.load();
    await history.unlocked.save(withTransaction(transactions, { id: transactionId(9), amount, timestamp }));
  } catch (error) {
    // The total stands, whatever becomes of its history.
    console.error('Error adding to history:', error);
  }
}

const longestAwards = 20;

function changeTotal(amountFor: (total: number) => number, options?: WriteOptions, award?: string) {
  const publish = onBehalfOfPresentUser((newTotal: number, amount: number, timestamp: string) => {
    DataEventService.emit('experienceChanged', { newTotal, addedAmount: amount });
    upload.immediate(() => UserDataService.upsertUserExperience({ total_experience: newTotal }), options);
    if (amount === 0) return;
    const transaction = { tx_id: transactionId(7), amount, timestamp };
    upload.immediate(() => UserDataService.createExperienceTransaction(transaction), options);
  });
  return experienceLock(async () => {
    const timestamp = new Date().toISOString();
    const { totalExperience, awards } = await experience.unlocked.load();
    if (award && awards?.includes(award)) return;
    const amount = finiteOrZero(amountFor(totalExperience));
    const newTotal = totalExperience + amount;
    await experience.unlocked.save({
      totalExperience: newTotal,
      lastUpdated: timestamp,
      awards: award ? [...(awards ?? []), award].slice(-longestAwards) : awards,
    });
    if (amount !== 0) await addToHistory(amount, timestamp);
    publish(newTotal, amount, timestamp);
  });
}

export const totalOperations = {
  addExperience: (amount: number, options?: WriteOptions) =>
    logFailure(
      'Error adding experience:',
      changeTotal(() => amount, options),
    ),
  /** For what an end of the app may interrupt: asked again for the same award, it adds nothing. */
  addExperienceOnce: (award: string, amount: number) =>
    logFailure(
      'Error adding experience:',
      changeTotal(() => amount, undefined, award),
    ),
  setExperience: (total: number, options?: WriteOptions) =>
    logFailure(
      'Error setting experience:',
      changeTotal((stored) => total - stored, options),
    ),
  clearAllExperience() {
    const clearing = experienceLock(async () => {
      await experience.unlocked.remove();
      await history.unlocked.remove();
      DataEventService.emit('experienceChanged', { newTotal: 0, addedAmount: 0 });
    });
    return logFailure('Error clearing experience:', clearing);
  },

  getExperienceData: experience.read,
  getCurrentExperience: async () => (await experience.read()).totalExperience,
  async getExperienceHistory(limit = 0) {
    const newest = newestTransactions(await history.read());
    return limit > 0 ? newest.slice(0, limit) : newest;
  },
  getExperienceInfo: async () => ({
    ...(await experience.read()),
    transactionCount: (await history.read()).length,
  }),
};
