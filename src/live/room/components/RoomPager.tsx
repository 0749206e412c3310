import { useEffect, useLayoutEffect, useRef, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { enableSwipeRoom } from '@/core/config/liveRooms';
import { ww } from '@/core/Theme';
import { isRightToLeft } from '@/platform/lang';
import { useOwnScroll } from '@/platform/ownScroll';
import { sideways } from '@/ui/sideways';
import { RadioManager } from '../RadioManager';
import type { LiveRoom } from '../Room';
import { RoomPreview } from './RoomPreview';
import { RoomView } from './RoomView';

/** A page that has stood still for so long is the one that is meant. */
const SETTLE_MS = 200;
/** A quick finger may turn two pages at once. */
const AHEAD = 2;

/** The rooms of a list side by side: a swipe leads on to the next one. Only those nearby are drawn beside the open one. */
export function RoomPager({ room }: { room: LiveRoom }) {
  const { radioRooms = [], entryIndex = 0 } = room.entry;
  const view = useRef<ScrollView>(null);
  const settling = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(settling.current), []);
  const across = (page: number) => (isRightToLeft() ? radioRooms.length - 1 - page : page);
  /** Where a phone shows it at first. */
  const [start] = useState(() => ({ x: across(entryIndex) * ww, y: 0 }));
  const turn = () => view.current?.scrollTo({ x: across(entryIndex) * ww, animated: false });
  // A browser tells of its layout only when it has drawn the first picture: that of another room.
  // biome-ignore lint/correctness/useExhaustiveDependencies: afterwards members turn the pages themselves
  useLayoutEffect(turn, []);
  const isOwnScroll = useOwnScroll(view);

  const isPanelOpen = Boolean(room.panels.use());
  const isOnMic = room.seats.usePart(() => room.seats.isOnMic());
  const phase = room.about.usePart((about) => about.phase);
  const isFree = phase === 'open' || phase === 'refused';
  const isTyping = room.input.usePart((input) => input.isTyping);
  const maySwipe = isFree && !isPanelOpen && !isOnMic && !isTyping && enableSwipeRoom();

  function settle(x: number) {
    clearTimeout(settling.current);
    // A browser still tells of the last scroll when the pages have gone, as if they stood at their beginning.
    if (!view.current) return;
    settling.current = setTimeout(() => {
      const page = Math.max(0, across(Math.round(x / ww)));
      const user = radioRooms[page];
      if (!user || page === entryIndex) return;
      if (!maySwipe || !isOwnScroll()) return turn();
      RadioManager.moveTo(
        { ...room.entry, user, entryIndex: page, roomTopic: user.roomTopic },
        room.navigator,
      );
    }, SETTLE_MS);
  }

  return (
    <ScrollView
      ref={view}
      horizontal
      pagingEnabled
      scrollEnabled={maySwipe}
      showsHorizontalScrollIndicator={false}
      keyboardShouldPersistTaps="handled"
      scrollEventThrottle={100}
      contentOffset={start}
      onLayout={turn}
      onScroll={({ nativeEvent }) => settle(nativeEvent.contentOffset.x)}
      style={[sideways.view, styles.pages]}
      contentContainerStyle={[sideways.row, styles.row]}
    >
      {radioRooms.map((user, page) => (
        <View key={user.id} aria-hidden={page !== entryIndex} style={[sideways.part, styles.page]}>
          {page === entryIndex ? (
            <RoomView room={room} />
          ) : (
            Math.abs(page - entryIndex) <= AHEAD && <RoomPreview host={user} />
          )}
        </View>
      ))}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  pages: { flex: 1 },
  row: { height: '100%' },
  page: { width: ww, height: '100%', overflow: 'hidden' },
});
