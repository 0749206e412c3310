import { Image, type ImageSourcePropType, StyleSheet, Text, View } from 'react-native';
import { getTheme } from '@/core/Theme';
import { Loop } from '@/platform/loop';
import { Tappable } from './Tappable';

interface Tab {
  label: string;
  /** Drawn in place of the words, which a screen reader still says. */
  picture?: ImageSourcePropType;
}

interface TabBarProps {
  tabs: readonly Tab[];
  /** The place of the tab whose page is shown. */
  page: number;
  onChange: (page: number) => void;
  /** The page on which something waits. */
  marked?: number;
}

/** Leads between the pages of a screen. */
export const TabBar = ({ tabs, page, onChange, marked }: TabBarProps) => (
  <View role="tablist" style={styles.bar}>
    {tabs.map(({ label, picture }, place) => {
      const isSelected = place === page;
      return (
        <Tappable
          key={label}
          role="tab"
          aria-label={label}
          aria-selected={isSelected}
          onPress={() => onChange(place)}
          style={styles.tab}
        >
          <View>
            {picture ? (
              <Image source={picture} style={[styles.picture, !isSelected && styles.quiet]} />
            ) : (
              <Text numberOfLines={1} style={[styles.label, isSelected && styles.selected]}>
                {label}
              </Text>
            )}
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
const styles = StyleSheet.create({
  bar: { flexDirection: 'row', paddingHorizontal: space.s },
  tab: { flex: 1, minHeight: touch, alignItems: 'center', justifyContent: 'center', gap: 6 },
  label: { color: 'rgba(255,255,255,0.6)', fontSize: type.body },
  selected: { color: olBlue, fontWeight: '700' },
  picture: { width: 24, height: 24 },
  quiet: { opacity: 0.4 },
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
