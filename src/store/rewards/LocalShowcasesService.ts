import { UserDataService } from '@/api/UserDataService';
import { clamp, finiteOrZero } from '@/lib/numbers';
import { DataEventService } from '../DataEventService';
import { createListDocument } from '../documents/document';
import { upsert } from '../documents/entries';
import { upload, type WriteOptions } from '../documents/upload';

interface ShowcasePicture {
  id: number;
  /** 0 when it is not known. */
  showcaseId: number;
  name: string;
  image: string;
  isPremium?: boolean;
}

export interface LocalShowcaseItem extends ShowcasePicture {
  /** 0 to 4: the quarters top left, top right, bottom left, bottom right. */
  unlockedPieces: number;
  isCompleted: boolean;
  addedAt: string;
  /** Whether the user has looked at the latest change. */
  seen: boolean;
}

const pieces = 4;

const showcases = createListDocument<LocalShowcaseItem>('@local_showcases', 'items', {
  loadError: 'Error loading showcases data:',
  saveError: 'Error saving showcases data:',
  mend: (item) => ({ ...item, unlockedPieces: finiteOrZero(item.unlockedPieces) }),
});

/** Fails when the storage does: who takes that for "none" would give away a prize that is there already. */
const getAllItems = showcases.unlocked.load;

const announce = () => DataEventService.emitLocalShowcasesChanged();

function uploadItem(item: LocalShowcaseItem, options?: WriteOptions) {
  const body = {
    item_id: item.id,
    showcase_id: item.showcaseId,
    unlocked_pieces: item.unlockedPieces,
    is_completed: item.isCompleted,
    added_at: item.addedAt,
  };
  upload.immediate(
    () => UserDataService.createUserShowcase(body),
    options,
    '[LocalShowcasesService] upsert upload failed:',
  );
}

/** Changes one stored item. An unknown one, or one that `update` leaves alone, is neither saved nor announced. */
async function changeItem(
  id: number,
  update: (item: LocalShowcaseItem) => LocalShowcaseItem,
  saved?: (item: LocalShowcaseItem) => void,
) {
  await showcases.change(
    (items) => {
      const item = items.find((stored) => stored.id === id);
      const changed = item && update(item);
      return changed && changed !== item ? upsert(items, [changed], 'id') : items;
    },
    (items) => {
      announce();
      const item = items.find((stored) => stored.id === id);
      if (item) saved?.(item);
    },
  );
}

/** The pictures of which the user has won pieces. */
export const LocalShowcasesService = {
  getAllItems,
  getIncompleteItems: async () => (await getAllItems()).filter((item) => !item.isCompleted),
  getCompletedItems: async () => (await getAllItems()).filter((item) => item.isCompleted),
  isItemCompleted: async (id: number) =>
    (await getAllItems()).some((item) => item.id === id && item.isCompleted),
  hasUnseenItemsInShowcase: async (showcaseId: number) =>
    (await showcases.read()).some((item) => item.showcaseId === showcaseId && !item.seen),

  /** Adds a picture without any piece; one that is there already stays as it is. */
  async addShowcaseItem(picture: ShowcasePicture, options?: WriteOptions) {
    const item = {
      ...picture,
      unlockedPieces: 0,
      isCompleted: false,
      addedAt: new Date().toISOString(),
      seen: false,
    };
    await showcases.change(
      (items) => (items.some(({ id }) => id === item.id) ? items : [...items, item]),
      () => {
        announce();
        uploadItem(item, options);
      },
    );
  },

  unlockPiece: (id: number, options?: WriteOptions) =>
    changeItem(
      id,
      (item) => {
        if (item.isCompleted) return item;
        const unlockedPieces = clamp(item.unlockedPieces + 1, 0, pieces);
        return { ...item, unlockedPieces, isCompleted: unlockedPieces === pieces, seen: false };
      },
      (item) => uploadItem(item, options),
    ),

  completeItem: (id: number, options?: WriteOptions) =>
    changeItem(
      id,
      (item) => ({ ...item, unlockedPieces: pieces, isCompleted: true, seen: false }),
      (item) => uploadItem(item, options),
    ),

  markItemAsSeen: (id: number) => changeItem(id, (item) => (item.seen ? item : { ...item, seen: true })),

  async removeItem(id: number) {
    await showcases.change((items) => items.filter((item) => item.id !== id), announce);
  },
  clearAll: () => showcases.remove(announce),
  asStored: showcases.asStored,
};
