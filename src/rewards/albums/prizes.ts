import type { ShowcaseItem as Picture } from '@contract/showcases';
import { processImageUrl } from '@/api/mediaUrls';
import type { ShowcaseItem } from '@/navigation/routes';
import type { LocalShowcaseItem } from '@/store/rewards/LocalShowcasesService';

/** What the backend lists, with what this device holds of it. */
export const toShowcaseItem = (
  { id, name, image, is_premium }: Picture,
  showcaseId: number,
  held?: LocalShowcaseItem,
): ShowcaseItem => ({
  id: String(id),
  showcaseId,
  title: name,
  image: { uri: image },
  unlockedPieces: held?.unlockedPieces ?? 0,
  isCompleted: held?.isCompleted ?? false,
  isPremium: is_premium,
  seen: held?.seen ?? true,
});

/** The pieces are those that the device holds; name and picture only where none are given. */
export const withHeld = (item: ShowcaseItem, held?: LocalShowcaseItem): ShowcaseItem =>
  held
    ? {
        ...item,
        title: item.title.trim() || held.name,
        image: { uri: item.image.uri || held.image },
        unlockedPieces: held.unlockedPieces,
        isCompleted: held.isCompleted,
      }
    : item;

export const isComplete = ({ isCompleted, unlockedPieces }: ShowcaseItem) =>
  isCompleted || unlockedPieces >= 4;

/** The address under which a picture is worn. */
export const avatarOf = ({ image }: ShowcaseItem) => processImageUrl(image.uri)?.trim() || undefined;
