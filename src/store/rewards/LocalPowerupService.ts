import { UserDataService } from '@/api/UserDataService';
import { clampNonNegativeInt, finiteOrZero } from '@/lib/numbers';
import { DataEventService } from '../DataEventService';
import { createDocument, isRecord, logFailure } from '../documents/document';
import { upload, type WriteOptions } from '../documents/upload';
import {
  countsBy,
  normalizeCounts,
  type PowerupCounts,
  type PowerupKind,
  powerupKinds,
} from './powerupCounts';

const powerups = createDocument<PowerupCounts>('@powerups_v1', {
  empty: () => normalizeCounts({}),
  decode: (value) => (isRecord(value) && isRecord(value.counts) ? normalizeCounts(value.counts) : undefined),
  encode: (counts) => ({ counts, updatedAt: new Date().toISOString() }),
  loadError: 'Error loading powerups state:',
  saveError: 'Error saving powerups state:',
});

/** Every upload carries all five counts, so that the next one repairs what a failed one left out. */
function publish(counts: PowerupCounts, options?: WriteOptions, consumed?: true) {
  DataEventService.emitPowerupsChanged();
  const body = {
    hint_count: counts.hint,
    freeze_count: counts.freeze,
    double_xp_count: counts.double,
    skip_count: counts.skip,
    shield_count: counts.shield,
    consumed,
  };
  upload.immediate(
    () => UserDataService.upsertPowerups(body),
    options,
    '[LocalPowerupService] upload failed:',
  );
}

async function change(update: (counts: PowerupCounts) => PowerupCounts, options?: WriteOptions) {
  await powerups.change(
    (counts) => normalizeCounts(update(counts)),
    (counts) => publish(counts, options),
  );
}

const clearAll = () =>
  logFailure('Error clearing powerups:', powerups.remove(DataEventService.emitPowerupsChanged));

/** How many power-ups of each kind the user holds. */
export const LocalPowerupService = {
  getAllCounts: powerups.read,
  getCount: async (kind: PowerupKind) => (await powerups.read())[kind] ?? 0,
  async getAvailableKinds() {
    const counts = await powerups.read();
    return powerupKinds.filter((kind) => counts[kind] > 0);
  },
  getTotalCount: async () => Object.values(await powerups.read()).reduce((sum, count) => sum + count, 0),

  setCount: (kind: PowerupKind, count: number, options?: WriteOptions) =>
    change((counts) => ({ ...counts, [kind]: count }), options),
  /** A negative difference takes away, but never below none. */
  add: (kind: PowerupKind, difference: number, options?: WriteOptions) =>
    change((counts) => ({ ...counts, [kind]: counts[kind] + finiteOrZero(difference) }), options),
  grantBundle(bundle: Partial<PowerupCounts>, options?: WriteOptions) {
    const granted = normalizeCounts(bundle);
    return change((counts) => countsBy((kind) => counts[kind] + granted[kind]), options);
  },
  setAllCounts: (counts: PowerupCounts, options?: WriteOptions) => change(() => counts, options),

  /** Takes power-ups when there are enough, and answers whether it did. */
  async consume(kind: PowerupKind, amount = 1, options?: WriteOptions): Promise<boolean> {
    const wanted = clampNonNegativeInt(amount);
    if (wanted === 0) return true;
    let isTaken = false;
    await powerups.change(
      (counts) => (counts[kind] >= wanted ? { ...counts, [kind]: counts[kind] - wanted } : counts),
      (counts) => {
        isTaken = true;
        publish(counts, options, true);
      },
    );
    return isTaken;
  },

  clearAll,
  clear: clearAll,
};
