import type { CollectionSort } from '@contract/collections';
import { type FilterSection, FiltersSheet, type FiltersSheetProps } from './FiltersSheet';
import { alphabeticalOrders, timeOrders } from './orders';

export interface CollectionFilters {
  sortBy: CollectionSort;
}

const sections: readonly FilterSection<CollectionFilters>[] = [
  { field: 'sortBy', title: 'filters.sortBy', rows: [timeOrders, alphabeticalOrders] },
];

export const CollectionFiltersSheet = (props: Omit<FiltersSheetProps<CollectionFilters>, 'sections'>) => (
  <FiltersSheet {...props} sections={sections} />
);
