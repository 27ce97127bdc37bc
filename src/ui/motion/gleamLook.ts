import { withOpacity } from '@/lib/colours';

export const gleamMs = 1000;

export const gleamOf = (background: string) =>
  [withOpacity(background, 0), withOpacity(background, 0.6), withOpacity(background, 0)] as const;
