import type { ReactElement } from 'react';
import { FlatList } from 'react-native';
import { size } from '@/ui/device';

interface RowProps<Item> {
  items: readonly Item[];
  keyOf: (item: Item) => string;
  children: (item: Item) => ReactElement;
  height: number;
  gap?: number;
}

/** Cards side by side that scroll sideways; those further on are drawn when they come near. */
export function Row<Item>({ items, keyOf, children, height, gap = 12 }: RowProps<Item>) {
  if (items.length === 0) return null;
  return (
    <FlatList
      horizontal
      data={items}
      keyExtractor={keyOf}
      renderItem={({ item }) => children(item)}
      initialNumToRender={size({ phone: 4, tablet: 10 })}
      showsHorizontalScrollIndicator={false}
      style={{ height }}
      contentContainerStyle={{ alignItems: 'flex-start', gap, paddingHorizontal: 20 }}
    />
  );
}
