import { LocalExperienceService } from '@/store/progress/LocalExperienceService';
import { getLevelForXP } from '@/store/progress/levels';
import { LocalIdentityService } from '@/store/user/LocalIdentityService';

/** Who plays, as the other one sees them. */
export interface VersusPlayer {
  name: string;
  avatarUrl: string | null;
  level: number;
}

export const nameless = 'Quelvar';

/** The user, from what this device knows. */
export async function readSelf(): Promise<VersusPlayer> {
  const [name, avatarUrl, level] = await Promise.all([
    LocalIdentityService.getName().catch(() => nameless),
    LocalIdentityService.getAvatarUrl().catch(() => null),
    LocalExperienceService.getCurrentExperience().then(getLevelForXP, () => 1),
  ]);
  return { name: name.trim() || nameless, avatarUrl: avatarUrl?.trim() || null, level };
}

interface RoomPlayer {
  name?: string;
  avatarUrl?: string | null;
  experience?: number | null;
}

const longestName = 48;

/** A player as a room tells of them; what it leaves out comes from `otherwise`. */
export function presentPlayer(
  { name = '', avatarUrl, experience }: RoomPlayer,
  otherwise: VersusPlayer,
): VersusPlayer {
  return {
    name: name.trim().slice(0, longestName) || otherwise.name,
    avatarUrl: avatarUrl?.trim() || otherwise.avatarUrl,
    level: typeof experience === 'number' ? getLevelForXP(experience) : otherwise.level,
  };
}
