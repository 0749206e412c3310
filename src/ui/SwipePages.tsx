import { type ReactNode, useEffect, useRef } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { ww } from '@/core/Theme';
import { isRightToLeft } from '@/platform/lang';

interface SwipePagesProps {
  pages: readonly ReactNode[];
  page: number;
  onChange: (page: number) => void;
}

const turnTo = (view: ScrollView | null, page: number) =>
  view?.scrollTo({ x: page * ww, animated: false });

/** Pages side by side, each as wide as the screen. */
export function SwipePages({ pages, page, onChange }: SwipePagesProps) {
  const view = useRef<ScrollView>(null);
  /** The page that a finger has left in view. */
  const swiped = useRef(0);
  useEffect(() => {
    if (swiped.current !== page) turnTo(view.current, page);
  }, [page]);

  return (
    <ScrollView
      ref={view}
      horizontal
      pagingEnabled
      showsHorizontalScrollIndicator={false}
      scrollEventThrottle={50}
      onLayout={() => turnTo(view.current, page)}
      onScroll={({ nativeEvent }) => {
        swiped.current = Math.round(nativeEvent.contentOffset.x / ww);
        if (swiped.current !== page) onChange(swiped.current);
      }}
      style={styles.pages}
      contentContainerStyle={styles.row}
    >
      {pages.map((content, place) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: pages keep their places
        <View key={place} aria-hidden={place !== page} style={styles.page}>
          {content}
        </View>
      ))}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  pages: { flex: 1, direction: 'ltr' },
  // No higher than the room for them, so that each page scrolls by itself.
  row: { height: '100%' },
  page: { width: ww, height: '100%', direction: isRightToLeft() ? 'rtl' : 'ltr' },
});
