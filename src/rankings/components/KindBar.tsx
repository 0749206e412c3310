import { StyleSheet, Text } from 'react-native';
import { getTheme } from '@/core/Theme';
import { TabRow, type TabRowProps } from '@/ui/TabRow';

/** Leads between the rankings, which all fit side by side. */
export const KindBar = (props: TabRowProps<{ label: string }>) => (
  <TabRow {...props} style={styles.bar} rowStyle={styles.row} tabStyle={() => styles.tab}>
    {({ label }, isSelected) => (
      <Text numberOfLines={2} style={[styles.label, isSelected && styles.selected]}>
        {label}
      </Text>
    )}
  </TabRow>
);

const { olBlue, space, type } = getTheme();
const styles = StyleSheet.create({
  bar: { flexGrow: 0, flexShrink: 0 },
  row: { width: '100%' },
  tab: {
    flex: 1,
    minHeight: 56,
    alignItems: 'center',
    justifyContent: 'center',
    // No more, or the longest word has no room on a narrow screen.
    paddingHorizontal: 2,
    paddingVertical: space.xs,
  },
  label: {
    color: 'rgba(255,255,255,0.6)',
    fontSize: type.small,
    fontWeight: '700',
    textAlign: 'center',
  },
  selected: { color: olBlue },
});
