import type { ReactElement } from 'react';
import { FlatList, View } from 'react-native';

interface RowProps<Item> {
  items: readonly Item[];
  keyOf: (item: Item) => string;
  children: (item: Item) => ReactElement;
  height: number;
  gap?: number;
}

/** Cards side by side that scroll sideways; those further on are drawn when they come near. */
export function Row<Item>({ items, keyOf, children, height, gap = 12 }: RowProps<Item>) {
  return (
    <FlatList
      horizontal
      data={items}
      keyExtractor={keyOf}
      renderItem={({ item }) => children(item)}
      ItemSeparatorComponent={() => <View style={{ width: gap }} />}
      showsHorizontalScrollIndicator={false}
      initialNumToRender={4}
      style={{ height }}
      contentContainerStyle={{ paddingHorizontal: 20 }}
    />
  );
}
