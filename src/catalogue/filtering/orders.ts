import type { CollectionSort } from '@contract/collections';
import type { FilterOption } from './FiltersSheet';

type Orders = readonly FilterOption<CollectionSort>[];

/** The orders that every list offers. */
export const timeOrders: Orders = [
  { value: 'recent', label: 'filters.recent', icon: 'time-outline' },
  { value: 'oldest', label: 'filters.oldest', icon: 'hourglass-outline' },
];

export const alphabeticalOrders: Orders = [
  { value: 'alphabetical', label: 'filters.alphabetical', icon: 'text-outline' },
  { value: 'alphabetical_reverse', label: 'filters.alphabeticalReverse', icon: 'text' },
];
