/*
 * Turns a list of tabs into a row with labels or pictures, signs of news and a marker under the
 * selected one. The selected page comes from the owner, and `onChange` is handed on to the row
 * unchanged. Before that, each tab gets a spoken name that joins its label with its news, because
 * a picture or a dot says nothing to a screen reader.
 */
import { Image, type ImageSourcePropType, StyleSheet, Text, View } from 'react-native';
import { getTheme } from '@/core/Theme';
import { cappedCount, namedWith } from '@/core/wording';
import { Strings } from '@/i18n/Strings';
import { Loop } from '@/platform/loop';
import { TabRow, type TabRowProps } from './TabRow';
import { textStyles } from './textStyles';

/**
 * `news` has two forms. A number above 0 appears as a count, and `true` as a pulsating dot, for
 * which the spoken name uses words instead of a number. With 0, `false` or nothing, neither sign
 * is drawn.
 */
interface Tab {
  /**
   * Needed even with a picture, since the spoken name is built from it.
   */
  label: string;
  /** Replaces the text, which screen readers still read. */
  picture?: ImageSourcePropType;
  /** The number of new items, or only whether there are any. */
  news?: number | boolean;
}

/** The tabs between the pages of a screen. */
export const TabBar = ({ tabs, page, onChange }: TabRowProps<Tab>) => (
  <TabRow
    tabs={tabs.map((tab) => ({
      ...tab,
      spoken: namedWith(tab.label, tab.news === true ? Strings.hasNews : tab.news),
    }))}
    page={page}
    onChange={onChange}
    style={styles.bar}
    rowStyle={styles.tabs}
    tabStyle={() => styles.tab}
  >
    {({ label, picture, news }, isSelected) => (
      <>
        <View style={styles.name}>
          {picture ? (
            <Image source={picture} style={[styles.picture, !isSelected && styles.quiet]} />
          ) : (
            <Text numberOfLines={1} style={[styles.label, isSelected && styles.selected]}>
              {label}
            </Text>
          )}
          {typeof news === 'number' && news > 0 && (
            <Text style={[textStyles.caption, styles.count]}>{cappedCount(news)}</Text>
          )}
          {news === true && (
            <Loop from={{ scale: 1 }} to={{ scale: 1.4 }} ms={600} swings style={styles.dot} />
          )}
        </View>
        <View style={[styles.marker, isSelected && styles.shown]} />
      </>
    )}
  </TabRow>
);

const { olBlue, olRed, solid, space, radius, touch, type } = getTheme();
/**
 * The marker takes up its 24 by 4 points in every tab and only gains a colour in the selected one,
 * so nothing jumps when the page changes. The dot lies outside the flow, 7 points past the end of
 * the name, and doesn't shift it either, whereas the count stands in the row and takes up width.
 * `tabs` and `tab` both grow, which lets a few tabs share the whole bar.
 */
const styles = StyleSheet.create({
  bar: { flexGrow: 0, flexShrink: 0 },
  tabs: { flexGrow: 1, paddingHorizontal: space.s },
  tab: {
    flexGrow: 1,
    minWidth: touch,
    minHeight: touch,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 6,
    paddingHorizontal: space.s,
  },
  name: { flexDirection: 'row', alignItems: 'center', gap: space.xs },
  label: { color: 'rgba(255,255,255,0.6)', fontSize: type.body },
  selected: { color: olBlue, fontWeight: '700' },
  picture: { width: 24, height: 24 },
  quiet: { opacity: 0.4 },
  count: {
    minWidth: 18,
    overflow: 'hidden',
    paddingHorizontal: space.xs,
    borderRadius: radius.round,
    textAlign: 'center',
    fontWeight: '700',
    color: 'white',
    backgroundColor: solid.red,
  },
  dot: {
    position: 'absolute',
    top: 2,
    end: -7,
    width: 6,
    height: 6,
    borderRadius: radius.round,
    backgroundColor: olRed,
  },
  marker: { width: 24, height: 4, borderRadius: 2 },
  shown: { backgroundColor: olBlue },
});
