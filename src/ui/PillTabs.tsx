/*
 * Gives `TabRow` the look of rounded, filled tabs. Each title is wrapped in an object for it, and
 * it hands back the tab and its selection for the style and the content. No state is kept here:
 * the caller owns `page` and must update it after `onChange`.
 */
import { StyleSheet, Text } from 'react-native';
import { getTheme } from '@/core/Theme';
import { TabRow } from './TabRow';
import { textStyles } from './textStyles';

interface PillTabsProps {
  titles: readonly string[];
  page: number;
  onChange: (page: number) => void;
}

/** Tabs for more pages than fit side by side. */
export const PillTabs = ({ titles, page, onChange }: PillTabsProps) => (
  <TabRow
    tabs={titles.map((label) => ({ label }))}
    page={page}
    onChange={onChange}
    style={styles.tabs}
    rowStyle={styles.row}
    tabStyle={(isSelected) => [styles.tab, isSelected && styles.selected]}
  >
    {({ label }, isSelected) => (
      <Text style={[textStyles.small, styles.title, isSelected && styles.selectedTitle]}>
        {label}
      </Text>
    )}
  </TabRow>
);

const { space, surface, text, touch, radius } = getTheme();
/**
 * `selected` and `selectedTitle` belong together, as the title needs another colour on the white
 * ground; both come last in their arrays to override the normal look. `flexGrow: 0` keeps the tabs
 * from taking up spare room in their parent.
 */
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
