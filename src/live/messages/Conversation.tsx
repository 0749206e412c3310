import { useRef, useState } from 'react';
import {
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  ScrollView,
  StyleSheet,
  View,
} from 'react-native';
import { getTheme } from '@/core/Theme';
import { Strings } from '@/i18n/Strings';
import { Button } from '@/ui/Button';
import { useRoom } from '../room/useRoom';
import type { ChatLine } from './ChatLine';
import { MessageRow } from './components/MessageRow';

/** Nearer to the newest line than this, the member follows the conversation. */
const AT_END = 24;

/**
 * What is said in the room, the newest line in view. Whoever scrolls back reads undisturbed: what they see stands still
 * until they return.
 */
export function Conversation() {
  const { messages } = useRoom();
  const newest = messages.lines.use();
  const [read, setRead] = useState<readonly ChatLine[]>();
  const view = useRef<ScrollView>(null);
  const lines = read ?? newest;
  const unread = read && newest.at(-1) !== read.at(-1);

  const toEnd = () => view.current?.scrollToEnd({ animated: false });
  function onScroll({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) {
    const { contentOffset, contentSize, layoutMeasurement } = nativeEvent;
    const isAtEnd = contentSize.height - layoutMeasurement.height - contentOffset.y < AT_END;
    if (isAtEnd === (read === undefined)) return;
    setRead(isAtEnd ? undefined : newest);
  }

  return (
    <View role="log" style={styles.frame}>
      <ScrollView
        ref={view}
        onScroll={onScroll}
        scrollEventThrottle={50}
        showsVerticalScrollIndicator={false}
        keyboardShouldPersistTaps="handled"
        onLayout={() => read || toEnd()}
        onContentSizeChange={() => read || toEnd()}
        style={styles.view}
        contentContainerStyle={styles.lines}
      >
        {lines.map((line) => (
          <MessageRow key={line.key} line={line} />
        ))}
      </ScrollView>
      {unread && (
        <Button
          tone="quiet"
          icon="icon_down"
          text={Strings.newestMessages}
          onPress={() => setRead(undefined)}
          style={styles.unread}
        />
      )}
    </View>
  );
}

const { space, surface } = getTheme();
const styles = StyleSheet.create({
  frame: { flex: 1 },
  // Where the room pins the end itself, the browser must not hold another place.
  view: { flex: 1, ...({ overflowAnchor: 'none' } as object) },
  lines: {
    flexGrow: 1,
    justifyContent: 'flex-end',
    gap: space.xs,
    paddingHorizontal: space.m,
    paddingVertical: space.s,
  },
  unread: {
    position: 'absolute',
    bottom: space.s,
    alignSelf: 'center',
    backgroundColor: surface.high,
  },
});
