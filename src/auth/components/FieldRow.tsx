/*
 * Lays out a field in a row with an optional quiet icon before it, and lets the field fill the
 * remaining width.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { getTheme } from '@/core/Theme';
import { Icon } from '@/ui/Icon';
import type { GlyphName } from '@/ui/IconSelection';

/** A field, perhaps with a glyph before it that says what it takes. */
export const FieldRow = ({ glyph, children }: { glyph?: GlyphName; children: ReactNode }) => (
  <View style={styles.row}>
    {glyph && <Icon name={glyph} color={text.quiet} style={styles.glyph} />}
    <View style={styles.field}>{children}</View>
  </View>
);

/**
 * The component reads these when it renders, after the module has been evaluated.
 */
const { space, text } = getTheme();
const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: space.m },
  glyph: { marginTop: space.m },
  field: { flex: 1 },
});
