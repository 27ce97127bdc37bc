import type { Random } from '@/platform/random.types';

/** One of several by chance, each as likely as any other. The list has at least one. */
export const pickOne = <Item>(items: readonly Item[], random: Random): Item =>
  items[Math.floor(random() * items.length)] as Item;
