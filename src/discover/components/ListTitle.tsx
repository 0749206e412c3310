/*
 * Draws a small heading above a list, with the `heading` role so that screen readers can announce
 * and jump to it.
 */
import { StyleSheet, Text } from 'react-native';
import { getTheme } from '@/core/Theme';
import { textStyles } from '@/ui/textStyles';

/** The title of the rows below. */
export const ListTitle = ({ text }: { text: string }) => (
  <Text role="heading" style={[textStyles.small, styles.title]}>
    {text}
  </Text>
);

const { space } = getTheme();
const styles = StyleSheet.create({
  title: { paddingHorizontal: space.l, paddingBottom: space.s },
});
