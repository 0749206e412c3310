/*
 * Draws a horizontal, scrollable row of tabs whose design the caller supplies. The caller also
 * holds the open page: a press only reports the tab's index through `onChange`, and the selection
 * moves once a new `page` comes in. That same index goes to `useCentred`, which receives every
 * tab's layout through `measure` and steers the scroll view through the props in `row`.
 */
import type { ReactNode } from 'react';
import { ScrollView, type StyleProp, type ViewStyle } from 'react-native';
import { sideways } from './sideways';
import { Tappable } from './Tappable';
import { useCentred } from './useCentred';

export interface TabRowProps<T> {
  /**
   * Labels double as React keys, so no two tabs in a row may share one.
   */
  tabs: readonly T[];
  /** The index of the open page. */
  page: number;
  onChange: (page: number) => void;
}

interface Drawing<T> {
  style: StyleProp<ViewStyle>;
  rowStyle: StyleProp<ViewStyle>;
  tabStyle: (isSelected: boolean) => StyleProp<ViewStyle>;
  children: (tab: T, isSelected: boolean) => ReactNode;
}

/** Tabs of any design. If they don't fit they scroll, and the chosen one stays visible. */
export function TabRow<T extends { label: string; spoken?: string }>({
  tabs,
  page,
  onChange,
  style,
  rowStyle,
  tabStyle,
  children,
}: TabRowProps<T> & Drawing<T>) {
  const { row, measure } = useCentred(page);
  return (
    <ScrollView
      {...row}
      role="tablist"
      horizontal
      showsHorizontalScrollIndicator={false}
      style={[sideways.view, style]}
      contentContainerStyle={[sideways.row, rowStyle]}
    >
      {tabs.map((tab, place) => {
        // Selection goes by index: with three tabs, a `page` of 3 selects none.
        const isSelected = place === page;
        return (
          <Tappable
            key={tab.label}
            role="tab"
            aria-label={tab.spoken ?? tab.label}
            aria-selected={isSelected}
            onPress={() => onChange(place)}
            onLayout={measure(place)}
            style={[sideways.part, tabStyle(isSelected)]}
          >
            {children(tab, isSelected)}
          </Tappable>
        );
      })}
    </ScrollView>
  );
}
