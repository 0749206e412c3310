/*
 * Shows one of three pages under a tab bar and switches by tap or sideways swipe. Both ways go
 * through `open`, which writes the page to the session as well as to local state, so a later mount
 * starts there. Until a page has been stored, the contents of the first two lists can correct the
 * initial choice. Opening the second page clears its unread marks.
 */
import { type ReactNode, useEffect, useEffectEvent, useRef, useState } from 'react';
import { type GestureResponderEvent, StyleSheet, View } from 'react-native';
import {
  clearMessageUnreadCount,
  clearStarUnreadCount,
  useUnreadCounts,
} from '@/core/mainScreen/unreadCounts';
import { updateRoomHistoryIndex } from '@/core/session/marks';
import { session } from '@/core/session/state';
import { Strings } from '@/i18n/Strings';
import { isRightToLeft } from '@/platform/lang';
import { TabBar } from '@/ui/TabBar';
import { touchPlace } from '../../state/touchPlace';
import type { RecordListManager } from '../state/RecordListManager';

/**
 * The order is that of `pages`: a label's place is its page number.
 */
const labels = ['roomHistoryTabFriend', 'roomHistoryTabStar', 'voiceRoom'] as const;
const STAR = 1;
const SWIPE = 60;

interface RoomHistoryTabsProps {
  manager: RecordListManager;
  /** There are unseen entries from outside the friends. */
  hasStarNews: boolean;
  /**
   * Called when the second page is open with news, and again if the callback changes while the
   * news remains.
   */
  onStarPage: () => void;
  pages: readonly (() => ReactNode)[];
}

/** Friends, others and voice rooms, side by side. */
export function RoomHistoryTabs(props: RoomHistoryTabsProps) {
  const { manager, hasStarNews, onStarPage, pages } = props;
  // A remembered page wins. Without one, premium users start on page 0 and others on STAR.
  const [page, setPage] = useState(
    () => session.roomHistoryIndex ?? (session.user?.isAnyPremium() ? 0 : STAR),
  );
  const { star } = useUnreadCounts();

  function open(next: number) {
    updateRoomHistoryIndex(next);
    setPage(next);
  }

  const { normal, professional } = manager.lists;
  const lists = [normal.use(), professional.use()];
  const isReady = lists.every(({ status }) => status === 'ready');
  const used = [0, STAR].filter((place) => lists[place]?.rows.length);
  // -1 means there is nothing to correct: a list isn't ready, or both have rows. Rows on the
  // second page alone give 1, and two empty lists give 0.
  const only = isReady && used.length < 2 ? (used[0] ?? 0) : -1;
  // Lets the effect call the latest `open` without listing it as a dependency.
  const move = useEffectEvent(open);
  // With conversations on only one of the first two pages, that one opens; newcomers see how to find friends.
  useEffect(() => {
    if (only >= 0 && session.roomHistoryIndex === undefined) move(only);
  }, [only]);

  // An open page has no news.
  useEffect(() => {
    if (page === STAR && hasStarNews) onStarPage();
  }, [page, hasStarNews, onStarPage]);
  useEffect(() => {
    if (page !== STAR || star === 0) return;
    clearMessageUnreadCount({ star: 0 });
    clearStarUnreadCount();
  }, [page, star]);

  // A ref, since noting where a touch began needs no new render.
  const begin = useRef({ x: 0, y: 0 });
  const follow = (event: GestureResponderEvent) => {
    const end = touchPlace(event);
    const x = (end.x - begin.current.x) * (isRightToLeft() ? -1 : 1);
    const y = end.y - begin.current.y;
    // A drag to the left has a negative x and leads to the next page. From page 0, x = -80 and y =
    // 30 opens page 1, as 80 exceeds both 60 and 2 × 30; with y = 40 nothing happens. Beyond the
    // first or last page `pages[next]` is undefined and the swipe is ignored.
    const next = page - Math.sign(x);
    if (Math.abs(x) > SWIPE && Math.abs(x) > 2 * Math.abs(y) && pages[next]) open(next);
  };
  return (
    <>
      <TabBar
        tabs={labels.map((label, place) => ({
          label: Strings[label],
          news: place === STAR && (star > 0 || hasStarNews),
        }))}
        page={page}
        onChange={open}
      />
      <View
        onTouchStart={(event) => {
          begin.current = touchPlace(event);
        }}
        onTouchEnd={follow}
        style={styles.page}
      >
        {pages[page]?.()}
      </View>
    </>
  );
}

const styles = StyleSheet.create({ page: { flex: 1 } });
