/*
 * Lays out the glyph names of `IconSelection` in a wrapping grid, each drawn at the default size
 * and again at 16 in pink, above its name without the prefix: `icon_audio` reads `audio`.
 */
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { getTheme } from '@/core/Theme';
import { Icon } from '@/ui/Icon';
import { type GlyphName, IconSelection } from '@/ui/IconSelection';

const names = Object.keys(IconSelection) as GlyphName[];

/** Every glyph of the icon font in the sizes that screens use. */
export default function Glyphs() {
  return (
    <ScrollView contentContainerStyle={styles.grid}>
      {names.map((name) => (
        <View key={name} style={styles.cell}>
          <View style={styles.sizes}>
            <Icon name={name} />
            <Icon name={name} size={16} color={olPink} />
          </View>
          <Text style={styles.name}>{name.replace('icon_', '')}</Text>
        </View>
      ))}
    </ScrollView>
  );
}

const { space, type, text, olPink } = getTheme();
/**
 * A quarter of the width puts four cells in a row. A column gap in `grid` would push the fourth to
 * the next line.
 */
const styles = StyleSheet.create({
  grid: { flexDirection: 'row', flexWrap: 'wrap', padding: space.s },
  cell: { width: '25%', paddingVertical: space.m, gap: space.xs, alignItems: 'center' },
  sizes: { flexDirection: 'row', alignItems: 'center', gap: space.s },
  name: { color: text.quiet, fontSize: type.caption },
});
