import { useDeferredValue, useEffect, useLayoutEffect, useMemo, useRef, useState } from 'react';
import {
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  ScrollView,
  StyleSheet,
  View,
} from 'react-native';
import { getTheme, hh } from '@/core/Theme';
import { Strings } from '@/i18n/Strings';
import { useHeldPlace } from '@/platform/heldPlace';
import { useHeard } from '@/platform/spoken/useHeard';
import { Button } from '@/ui/Button';
import { useRoom } from '../room/useRoom';
import type { ChatLine } from './ChatLine';
import { Greeting } from './components/Greeting';
import { MessageRow } from './components/MessageRow';
import { hides } from './state/hides';
import { spokenLine } from './state/spokenLine';
import { useFewAtOnce } from './state/useFewAtOnce';

/** Closer to the newest line than this, the list scrolls along. */
const AT_END = 24;
/** Pauses between lines read aloud, so that members also hear the room. */
const PAUSE_MS = 8000;
/** The least height of a line, with the gap below it. */
const LOWEST = 38;

/**
 * The room's lines, the newest in view. After scrolling back, the visible lines stand still until the member returns.
 * Lines are drawn with low priority, so that many at once don't disturb animations.
 */
export function Conversation() {
  const { messages } = useRoom();
  const newest = messages.lines.use();
  const ownCount = messages.ownCount.use();
  const [read, setRead] = useState<readonly ChatLine[]>();
  const view = useRef<ScrollView>(null);
  const followedTo = useRef(0);
  const [height, setHeight] = useState(hh * 0.4);
  /** The most lines that fit; at the end no others are drawn. */
  const inView = Math.ceil(height / LOWEST) + 1;
  const hidden = messages.barred.usePart((barred) => barred.hidden);
  const shown = useMemo(
    () => (read ?? newest.slice(-inView)).filter((line) => !hides(hidden, line)),
    [read, newest, hidden, inView],
  );
  const few = useFewAtOnce(shown);
  const lines = useDeferredValue(read ? shown : few);
  // Earlier lines are inserted above those being read.
  const held = useHeldPlace(view, lines, read !== undefined);
  const unread = read && newest.at(-1) !== read.at(-1);

  const last = newest.findLast((line) => spokenLine(line) && !hides(hidden, line));
  useHeard(last && { key: last.key, words: spokenLine(last) }, PAUSE_MS);

  const toEnd = () => view.current?.scrollToEnd({ animated: false });
  // biome-ignore lint/correctness/useExhaustiveDependencies: other lines are the reason to go there
  useLayoutEffect(() => {
    if (!read) toEnd();
  }, [lines, read]);
  // An own line leads to the end.
  // biome-ignore lint/correctness/useExhaustiveDependencies: only another text is a reason to return
  useEffect(() => setRead(undefined), [ownCount]);

  function onScroll({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) {
    const { contentOffset, contentSize, layoutMeasurement } = nativeEvent;
    const isAtEnd = contentSize.height - layoutMeasurement.height - contentOffset.y < AT_END;
    if (isAtEnd) followedTo.current = contentOffset.y;
    if (isAtEnd === (read === undefined)) return;
    // The end has moved, not the member.
    if (!isAtEnd && contentOffset.y >= followedTo.current) return toEnd();
    setRead(isAtEnd ? undefined : newest);
  }

  return (
    <View role="log" aria-live="off" style={styles.frame}>
      {newest.length === 0 && <Greeting />}
      <ScrollView
        {...held}
        ref={view}
        onScroll={onScroll}
        scrollEventThrottle={50}
        showsVerticalScrollIndicator={false}
        keyboardShouldPersistTaps="handled"
        onLayout={({ nativeEvent }) => {
          setHeight(nativeEvent.layout.height);
          if (!read) toEnd();
        }}
        onContentSizeChange={() => read || toEnd()}
        style={[styles.view, held.style]}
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

const { space } = getTheme();
const styles = StyleSheet.create({
  // Keeps browsers from redrawing everything around for a new line.
  frame: { flex: 1, ...({ contain: 'strict', willChange: 'transform' } as object) },
  // Vertical scrolling must not swipe to another room.
  view: { flex: 1, ...({ touchAction: 'pan-y' } as object) },
  lines: {
    flexGrow: 1,
    justifyContent: 'flex-end',
    gap: space.s,
    paddingHorizontal: space.m,
    paddingVertical: space.s,
  },
  unread: { alignSelf: 'center', marginBottom: space.xs },
});
