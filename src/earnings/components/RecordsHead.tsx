/*
 * Draws a heading with a smaller line beneath it, for use above a list of records.
 */
import { StyleSheet, Text, View } from 'react-native';
import { getTheme } from '@/core/Theme';
import { textStyles } from '@/ui/textStyles';

/** Says what the rows below tell, and which days they count. */
export const RecordsHead = ({ title, subtitle }: { title: string; subtitle: string }) => (
  <View style={styles.head}>
    <Text role="heading" style={textStyles.title}>
      {title}
    </Text>
    <Text style={textStyles.small}>{subtitle}</Text>
  </View>
);

const { space } = getTheme();
/**
 * There is no bottom padding here; the distance to the first row is left to whoever places the
 * head.
 */
const styles = StyleSheet.create({
  head: { gap: space.xs, paddingTop: space.m, paddingHorizontal: space.l },
});
