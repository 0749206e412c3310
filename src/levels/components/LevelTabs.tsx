/*
 * Draws a horizontally scrolling row of tabs and brings the selected one to the middle. The parent
 * owns `page`; a press only reports an index through `onChange`. Measured places are kept in a
 * ref, and centring is tried both when the page changes and when the selected tab is laid out,
 * since either may come first.
 */
import { useEffect, useRef } from 'react';
import { type LayoutRectangle, ScrollView, StyleSheet, Text } from 'react-native';
import { getTheme, ww } from '@/core/Theme';
import { Tappable } from '@/ui/Tappable';
import { textStyles } from '@/ui/textStyles';

interface LevelTabsProps {
  /**
   * Titles also serve as React keys, so they have to differ from each other.
   */
  titles: readonly string[];
  page: number;
  onChange: (page: number) => void;
}

/**
 * With `ww` at 375, a tab at x 500 that is 100 wide gives 500 + (100 - 375) / 2 = 362.5, which
 * puts its middle at half of `ww`. Tabs near the start would give a negative offset and are held
 * at 0. Without a view or a measured place nothing happens.
 */
const centre = (view: ScrollView | null, place?: LayoutRectangle) =>
  place && view?.scrollTo({ x: Math.max(0, place.x + (place.width - ww) / 2) });

/** Leads to more pages than fit side by side; the chosen one stays in view. */
export function LevelTabs({ titles, page, onChange }: LevelTabsProps) {
  const view = useRef<ScrollView>(null);
  // A ref and not state, so that storing a measurement causes no further render.
  const places = useRef<LayoutRectangle[]>([]);
  useEffect(() => void centre(view.current, places.current[page]), [page]);

  return (
    <ScrollView
      ref={view}
      role="tablist"
      horizontal
      showsHorizontalScrollIndicator={false}
      style={styles.tabs}
      contentContainerStyle={styles.row}
    >
      {titles.map((title, place) => {
        const isSelected = place === page;
        return (
          <Tappable
            key={title}
            role="tab"
            aria-selected={isSelected}
            onPress={() => onChange(place)}
            onLayout={({ nativeEvent: { layout } }) => {
              // Stored for unselected tabs too, so that a later change of page finds its place.
              places.current[place] = layout;
              if (isSelected) centre(view.current, layout);
            }}
            style={[styles.tab, isSelected && styles.selected]}
          >
            <Text style={[textStyles.small, styles.title, isSelected && styles.selectedTitle]}>
              {title}
            </Text>
          </Tappable>
        );
      })}
    </ScrollView>
  );
}

const { space, surface, text, touch, radius } = getTheme();
const styles = StyleSheet.create({
  // Tabs and pages are counted from the left in every language.
  tabs: { flexGrow: 0, direction: 'ltr' },
  row: { gap: space.s, paddingHorizontal: space.l, paddingVertical: space.s },
  tab: {
    minHeight: touch,
    justifyContent: 'center',
    paddingHorizontal: space.l,
    borderRadius: radius.round,
    backgroundColor: surface.fill,
  },
  selected: { backgroundColor: 'white' },
  title: { color: text.normal, fontWeight: '700' },
  selectedTitle: { color: surface.ground },
});
