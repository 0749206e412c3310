import { LegendList, type LegendListRef } from '@legendapp/list/react-native';
import { useEffect, useRef, useState } from 'react';
import {
  type GestureResponderEvent,
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  StyleSheet,
  View,
} from 'react-native';
import { getTheme, ww } from '@/core/Theme';
import { Strings } from '@/i18n/Strings';
import { isRightToLeft } from '@/platform/lang';
import { Button } from '@/ui/Button';
import { useRoom } from '../room/useRoom';
import type { ChatLine } from './ChatLine';
import { Greeting } from './components/Greeting';
import { MessageRow } from './components/MessageRow';

/** Nearer to the newest line than this, the member follows the conversation. */
const AT_END = 24;
/** So much at the end of the row is free of lines. */
const FREE = 72;

const draw = ({ item }: { item: ChatLine }) => (
  <View style={styles.line}>
    <MessageRow line={item} />
  </View>
);
const keyOf = ({ key }: ChatLine) => key;
const kindOf = ({ type }: ChatLine) => type;

/**
 * What is said in the room, the newest line in view. Whoever scrolls back reads undisturbed: what they see stands still
 * until they return.
 */
export function Conversation() {
  const { messages, likeCover } = useRoom();
  const newest = messages.lines.use();
  const ownCount = messages.ownCount.use();
  const mayLike = likeCover.use();
  const [read, setRead] = useState<readonly ChatLine[]>();
  const view = useRef<LegendListRef>(null);
  const lines = read ?? newest;
  const unread = read && newest.at(-1) !== read.at(-1);

  function toEnd() {
    setRead(undefined);
    void view.current?.scrollToEnd({ animated: false });
  }
  // Whoever writes wants to see it.
  // biome-ignore lint/correctness/useExhaustiveDependencies: only another text is a reason to go there
  useEffect(toEnd, [ownCount]);

  function onScroll({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) {
    const { contentOffset, contentSize, layoutMeasurement } = nativeEvent;
    const isAtEnd = contentSize.height - layoutMeasurement.height - contentOffset.y < AT_END;
    if (isAtEnd === (read === undefined)) return;
    setRead(isAtEnd ? undefined : newest);
  }
  function onRelease({ nativeEvent }: GestureResponderEvent) {
    const fromStart = isRightToLeft() ? ww - nativeEvent.pageX : nativeEvent.pageX;
    if (fromStart > ww - FREE) likeCover.like();
  }

  return (
    <View
      role="log"
      onStartShouldSetResponder={() => mayLike}
      onResponderRelease={onRelease}
      style={styles.frame}
    >
      {lines.length === 0 && <Greeting />}
      <LegendList
        ref={view}
        data={lines}
        renderItem={draw}
        keyExtractor={keyOf}
        getItemType={kindOf}
        estimatedItemSize={44}
        initialScrollAtEnd
        alignItemsAtEnd
        maintainScrollAtEnd={!read}
        onScroll={onScroll}
        scrollEventThrottle={50}
        showsVerticalScrollIndicator={false}
        keyboardShouldPersistTaps="handled"
        rtl={isRightToLeft()}
        style={styles.view}
      />
      {unread && (
        <Button
          tone="quiet"
          icon="icon_down"
          text={Strings.newestMessages}
          onPress={toEnd}
          style={styles.unread}
        />
      )}
    </View>
  );
}

const { space } = getTheme();
const styles = StyleSheet.create({
  frame: { flex: 1 },
  // Where the room pins the end itself, the browser must not hold another place. A line is not a room to swipe away.
  view: { flex: 1, ...({ overflowAnchor: 'none', touchAction: 'pan-y' } as object) },
  line: { paddingHorizontal: space.m, paddingBottom: space.s },
  unread: { alignSelf: 'center', marginBottom: space.xs },
});
