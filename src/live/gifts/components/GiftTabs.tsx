/*
 * Turns the pages of gifts into a row of tabs with their titles. The parent owns the selected
 * page: this row gets it as an index into `pages` and reports a change through `onChange`.
 */
import { StyleSheet, Text, View } from 'react-native';
import { getTheme } from '@/core/Theme';
import { TabRow } from '@/ui/TabRow';
import { textStyles } from '@/ui/textStyles';
import type { GiftPage } from '../state/offer';

interface GiftTabsProps {
  pages: readonly GiftPage[];
  page: number;
  onChange: (page: number) => void;
}

/**
 * A single page has no line below its title, as there is nothing to switch to.
 */
export const GiftTabs = ({ pages, page, onChange }: GiftTabsProps) => (
  <TabRow
    tabs={pages.map(({ title }) => ({ label: title }))}
    page={page}
    onChange={onChange}
    style={styles.tabs}
    rowStyle={styles.row}
    tabStyle={() => styles.tab}
  >
    {({ label }, isSelected) => (
      <>
        <Text style={[textStyles.small, styles.title, isSelected && styles.selected]}>{label}</Text>
        {pages.length > 1 && <View style={[styles.line, isSelected && styles.selectedLine]} />}
      </>
    )}
  </TabRow>
);

const { linkBlue, olBlue, radius, space, text, touch } = getTheme();
/**
 * Tabs grow to share spare width. The line has no colour until its tab is selected, and being
 * absolute it doesn't shift the title.
 */
const styles = StyleSheet.create({
  tabs: { flexGrow: 0 },
  row: { flexGrow: 1, paddingHorizontal: space.s },
  tab: {
    flexGrow: 1,
    height: touch,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: space.m,
  },
  title: { fontWeight: '700', color: text.quiet },
  selected: { color: linkBlue },
  line: { position: 'absolute', bottom: 0, width: 24, height: 3, borderRadius: radius.round },
  selectedLine: { backgroundColor: olBlue },
});
