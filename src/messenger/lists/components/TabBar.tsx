/*
 * Draws three equally wide tabs, each with a label and a short marker line beneath it. The parent
 * holds the selected page: a press only reports the tab's place, and the look changes when a new
 * `page` comes back.
 */
import { StyleSheet, Text, View } from 'react-native';
import { getTheme } from '@/core/Theme';
import { Strings } from '@/i18n/Strings';
import { Loop } from '@/platform/loop';
import { Tappable } from '@/ui/Tappable';

/**
 * The place in this array is the page number passed to onChange and compared with `page` and
 * `marked`.
 */
export const labels = ['roomHistoryTabFriend', 'roomHistoryTabStar', 'voiceRoom'] as const;

interface TabBarProps {
  page: number;
  /**
   * Called for a press on the selected tab too.
   */
  onChange: (page: number) => void;
  /** The page on which something waits. */
  marked?: number;
}

export const TabBar = ({ page, onChange, marked }: TabBarProps) => (
  <View role="tablist" style={styles.bar}>
    {labels.map((label, place) => {
      const isSelected = place === page;
      return (
        <Tappable
          key={label}
          role="tab"
          aria-label={Strings[label]}
          aria-selected={isSelected}
          onPress={() => onChange(place)}
          style={styles.tab}
        >
          <View>
            <Text numberOfLines={1} style={[styles.label, isSelected && styles.selected]}>
              {Strings[label]}
            </Text>
            {place === marked && (
              <Loop from={{ scale: 1 }} to={{ scale: 1.4 }} ms={600} swings style={styles.dot} />
            )}
          </View>
          <View style={[styles.marker, isSelected && styles.shown]} />
        </Tappable>
      );
    })}
  </View>
);

const { olBlue, olRed, space, radius, touch, type } = getTheme();
/**
 * The marker takes up its space in every tab and is merely coloured in the selected one, so labels
 * don't shift. The pulsing dot is placed absolutely, 12 points past the label's end, and so
 * doesn't push the label off centre.
 */
const styles = StyleSheet.create({
  bar: { flexDirection: 'row', paddingHorizontal: space.s },
  tab: { flex: 1, minHeight: touch, alignItems: 'center', justifyContent: 'center', gap: 6 },
  label: { color: 'rgba(255,255,255,0.6)', fontSize: type.body },
  selected: { color: olBlue, fontWeight: '700' },
  dot: {
    position: 'absolute',
    top: 0,
    end: -12,
    width: 8,
    height: 8,
    borderRadius: radius.round,
    backgroundColor: olRed,
  },
  marker: { width: 24, height: 4, borderRadius: 2 },
  shown: { backgroundColor: olBlue },
});
