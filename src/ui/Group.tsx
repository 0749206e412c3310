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

/** Related rows of settings, in the full width of the page. */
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
  // At the start of the line in every language.
  words: { alignSelf: 'flex-start', paddingHorizontal: space.l },
  rows: { overflow: 'hidden', borderRadius: radius.l, backgroundColor: surface.raised },
});
