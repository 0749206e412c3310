import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { getTheme } from '@/core/Theme';
import { textStyles } from './textStyles';

interface GroupProps {
  title?: string;
  /** Explains the rows, below them. */
  hint?: string;
  children: ReactNode;
}

/** Rows of settings that belong together, as wide as the page lets them be. */
export const Group = ({ title, hint, children }: GroupProps) => (
  <View style={styles.group}>
    {title && (
      <Text role="heading" style={[textStyles.small, styles.words]}>
        {title}
      </Text>
    )}
    <View style={styles.rows}>{children}</View>
    {hint && <Text style={[textStyles.caption, styles.words]}>{hint}</Text>}
  </View>
);

const { surface, space, radius } = getTheme();
const styles = StyleSheet.create({
  group: { gap: space.s },
  // Beside the edge where reading begins, whatever language they are in.
  words: { alignSelf: 'flex-start', paddingHorizontal: space.l },
  rows: { overflow: 'hidden', borderRadius: radius.l, backgroundColor: surface.raised },
});
