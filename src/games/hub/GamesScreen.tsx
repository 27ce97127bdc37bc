import { useScrollToTop } from '@react-navigation/native';
import { useRef } from 'react';
import { ScrollView, View } from 'react-native';
import { EventCards } from './EventCards';
import { GameHeader } from './GameHeader';
import { columnPadding, gap, hubColumn } from './hubLook';
import { ModeCards } from './ModeCards';
import { TopCards } from './TopCards';

export function GamesScreen() {
  const content = useRef<ScrollView>(null);
  useScrollToTop(content);
  return (
    <View style={{ flex: 1 }}>
      <GameHeader />
      <ScrollView
        ref={content}
        showsVerticalScrollIndicator={false}
        contentContainerStyle={[hubColumn, { gap, paddingVertical: columnPadding }]}
      >
        <TopCards />
        <EventCards />
        <ModeCards />
      </ScrollView>
    </View>
  );
}
