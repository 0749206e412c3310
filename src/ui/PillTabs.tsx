import { ScrollView, StyleSheet, Text } from 'react-native';
import { getTheme } from '@/core/Theme';
import { sideways } from './sideways';
import { Tappable } from './Tappable';
import { textStyles } from './textStyles';
import { useCentred } from './useCentred';

interface PillTabsProps {
  titles: readonly string[];
  page: number;
  onChange: (page: number) => void;
}

/** Leads to more pages than fit side by side; the chosen one stays in view. */
export function PillTabs({ titles, page, onChange }: PillTabsProps) {
  const { row, measure } = useCentred(page);
  return (
    <ScrollView
      {...row}
      role="tablist"
      horizontal
      showsHorizontalScrollIndicator={false}
      style={[sideways.view, styles.tabs]}
      contentContainerStyle={[sideways.row, styles.row]}
    >
      {titles.map((title, place) => {
        const isSelected = place === page;
        return (
          <Tappable
            key={title}
            role="tab"
            aria-selected={isSelected}
            onPress={() => onChange(place)}
            onLayout={measure(place)}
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
  tabs: { flexGrow: 0 },
  row: { flexGrow: 1, gap: space.s, paddingHorizontal: space.l, paddingVertical: space.s },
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
