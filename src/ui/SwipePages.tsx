import { Activity, type ReactNode, useEffect, useRef, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { ww } from '@/core/Theme';
import { isRightToLeft } from '@/platform/lang';
import { sideways } from './sideways';

interface SwipePagesProps {
  pages: readonly ReactNode[];
  page: number;
  onChange: (page: number) => void;
}

/** The range of visible pages. */
type Sight = readonly [from: number, to: number];

/** Pages to swipe through, as wide as the screen. They start when they are first seen, and pause while hidden. */
export function SwipePages({ pages, page, onChange }: SwipePagesProps) {
  const view = useRef<ScrollView>(null);
  /** The page on which the last swipe ended. */
  const swiped = useRef(0);
  const [sight, setSight] = useState<Sight>([page, page]);
  /** Converts between a page's index and its position. */
  const across = (at: number) => (isRightToLeft() ? pages.length - 1 - at : at);
  // Scroll events may come late, when another page has been chosen.
  const latest = useRef(page);
  latest.current = page;
  const turn = () => view.current?.scrollTo({ x: across(latest.current) * ww, animated: false });
  // biome-ignore lint/correctness/useExhaustiveDependencies: it turns to another page, not whenever it is drawn
  useEffect(() => {
    if (swiped.current !== page) turn();
  }, [page]);

  function follow(x: number) {
    const at = across(x / ww);
    const seen: Sight = [Math.floor(at + 0.01), Math.ceil(at - 0.01)];
    if (seen.some((end, place) => end !== sight[place])) setSight(seen);
    swiped.current = Math.round(at);
    if (swiped.current !== latest.current) onChange(swiped.current);
  }

  return (
    <ScrollView
      ref={view}
      horizontal
      pagingEnabled
      showsHorizontalScrollIndicator={false}
      scrollEventThrottle={50}
      onLayout={turn}
      onScroll={({ nativeEvent: { contentOffset, layoutMeasurement } }) => {
        // Hidden pages have no position.
        if (layoutMeasurement.width > 0) follow(contentOffset.x);
      }}
      style={[sideways.view, styles.pages]}
      contentContainerStyle={[sideways.row, styles.row]}
    >
      {pages.map((content, place) => {
        const isSeen = place === page || (place >= sight[0] && place <= sight[1]);
        return (
          // biome-ignore lint/suspicious/noArrayIndexKey: pages keep their places
          <View key={place} aria-hidden={place !== page} style={[sideways.part, styles.page]}>
            <Activity mode={isSeen ? 'visible' : 'hidden'}>{content}</Activity>
          </View>
        );
      })}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  pages: { flex: 1 },
  // Limits the height, so that each page scrolls by itself.
  row: { height: '100%' },
  page: { width: ww, height: '100%' },
});
