import { size } from '@/ui/look/device';

export const categoryCard = {
  width: size({ phone: 250, tablet: 280 }),
  height: size({ phone: 50, tablet: 60 }),
  gap: 8,
};

/** Three cards, and the space below them. */
export const gridHeight = 3 * categoryCard.height + 2 * categoryCard.gap + 20;
