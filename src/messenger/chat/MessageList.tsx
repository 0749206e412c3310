import { LegendList, type LegendListRef } from '@legendapp/list/react-native';
import { type ReactElement, useEffect, useMemo, useRef, useState } from 'react';
import {
  type GestureResponderEvent,
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  StyleSheet,
  View,
} from 'react-native';
import { equalMe } from '@/core/session/member';
import { getTheme } from '@/core/Theme';
import { serviceNow } from '@/core/time/serviceClock';
import { Strings } from '@/i18n/Strings';
import { isRightToLeft } from '@/platform/lang';
import { listTyping } from '@/platform/listTyping';
import { listRole } from '@/platform/spoken';
import { useHeard } from '@/platform/spoken/useHeard';
import { IconButton } from '@/ui/IconButton';
import { lineOf } from '../state/entryWords';
import { touchPlace } from '../state/touchPlace';
import { type Chat, spokenName, useChat } from './ChatContext';
import { isNotice } from './components/bubbles';
import { ChatMessageCell } from './components/ChatMessageCell';
import { type ChatRow, toRows } from './state/ChatRow';
import type { Messages } from './state/messages';

/** Farther from the newest entry than this, the member reads older ones. */
const AWAY = 240;
/** A touch that moves farther is a scroll. */
const TAP_DISTANCE = 10;
/** Entries this far outside the view are drawn, too. */
const AROUND = 250;
/** The height of a one-line entry. If it is too high, the list first draws too few to fill the view. */
const LOWEST = 43;

const draw = ({ item }: { item: ChatRow }) => <ChatMessageCell {...item} />;
const keyOf = ({ message }: ChatRow) => message._id;
/** Entries of one kind are about equally high. */
const typeOf = ({ message }: ChatRow) => message.kind;

/** What a screen reader announces: the newest entry of others, unless it was there before. */
function newsOf(
  messages: Messages,
  since: number,
  chat: Chat,
): { key: string; words?: string } | undefined {
  const newest = messages.find(({ user }) => !equalMe({ id: user._id }));
  if (!newest) return undefined;
  const { _id: key, user, kind, text, createdAt } = newest;
  if (Number(createdAt) < since) return { key };
  const line = lineOf(kind, { text, isOwn: false }).text;
  return { key, words: isNotice(kind) ? line : `${spokenName(chat, user)}: ${line}` };
}

interface MessageListProps {
  messages: Messages;
  /** Stands before the first entry. */
  head?: ReactElement;
  onStartReached?: () => void;
  onTap?: () => void;
}

/** The entries, the newest at the foot. Only those in view are drawn, however many there are. */
export function MessageList({ messages, head, onStartReached, onTap }: MessageListProps) {
  const rows = useMemo(() => toRows(messages), [messages]);
  const list = useRef<LegendListRef>(null);
  const [isAway, setAway] = useState(false);
  const finger = useRef({ x: 0, y: 0 });
  // Entries out of view are drawn only after the first touch or scroll: the conversation opens sooner.
  const [drawDistance, setDrawDistance] = useState(0);
  const [openedAt] = useState(serviceNow);
  useHeard(newsOf(messages, openedAt, useChat()));
  const scrollToEnd = () => void list.current?.scrollToEnd({ animated: true });

  // Scrolls to an own new entry, but not again at each attempt to send it.
  const newestOwn = messages[0]?.sending ? messages[0]._id : undefined;
  useEffect(() => {
    if (newestOwn) list.current?.scrollToEnd({ animated: false });
  }, [newestOwn]);

  function onScroll({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) {
    const { contentOffset, contentSize, layoutMeasurement } = nativeEvent;
    const distance = contentSize.height - layoutMeasurement.height - contentOffset.y;
    // Until then only the list has scrolled, to its end.
    if (distance > 1) setDrawDistance(AROUND);
    setAway(distance > AWAY);
  }

  function endTouch(event: GestureResponderEvent) {
    const { x, y } = touchPlace(event);
    if (Math.hypot(x - finger.current.x, y - finger.current.y) < TAP_DISTANCE) onTap?.();
  }

  return (
    <View
      role={listRole}
      onTouchStart={(event) => {
        finger.current = touchPlace(event);
        setDrawDistance(AROUND);
      }}
      onTouchEnd={endTouch}
      style={styles.frame}
    >
      <LegendList
        ref={list}
        data={rows}
        renderItem={draw}
        keyExtractor={keyOf}
        getItemType={typeOf}
        estimatedItemSize={LOWEST}
        drawDistance={drawDistance}
        initialScrollAtEnd
        alignItemsAtEnd={rows.length > 0}
        maintainScrollAtEnd
        maintainVisibleContentPosition
        onStartReached={onStartReached}
        onStartReachedThreshold={2}
        onScroll={onScroll}
        ListHeaderComponent={head}
        contentContainerStyle={styles.content}
        {...listTyping('interactive')}
        rtl={isRightToLeft()}
        style={styles.list}
      />
      {isAway && (
        <IconButton
          icon="icon_down"
          size={20}
          label={Strings.newestMessages}
          onPress={scrollToEnd}
          style={styles.down}
        />
      )}
    </View>
  );
}

const { space, surface, radius } = getTheme();
const styles = StyleSheet.create({
  frame: { flex: 1 },
  list: { flex: 1 },
  content: { paddingBottom: space.m },
  down: {
    position: 'absolute',
    bottom: space.m,
    end: space.m,
    borderRadius: radius.round,
    backgroundColor: surface.high,
    boxShadow: '0 4px 16px rgba(0,0,0,0.4)',
  },
});
