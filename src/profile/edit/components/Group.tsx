/*
 * Lays out a small heading, a rounded box with the given rows and, when there is one, a hint below
 * the box. It holds no state.
 */
import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { getTheme } from '@/core/Theme';
import { textStyles } from '@/ui/textStyles';

interface GroupProps {
  title: string;
  hint?: string;
  children: ReactNode;
}

/** Rows that belong together, under their name. */
export const Group = ({ title, hint, children }: GroupProps) => (
  <View style={styles.group}>
    <Text role="heading" style={[textStyles.small, styles.title]}>
      {title}
    </Text>
    <View style={styles.rows}>{children}</View>
    {hint && <Text style={[textStyles.caption, styles.title]}>{hint}</Text>}
  </View>
);

const { surface, space, radius } = getTheme();
/**
 * The rows have square corners of their own, so overflow hidden is what cuts them to the box's
 * radius. The title's small padding is shared by the hint, which keeps the two aligned.
 */
const styles = StyleSheet.create({
  group: { gap: space.s, paddingHorizontal: space.l },
  title: { paddingHorizontal: space.xs },
  rows: { overflow: 'hidden', borderRadius: radius.l, backgroundColor: surface.raised },
});
