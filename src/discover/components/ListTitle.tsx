import { StyleSheet, Text } from 'react-native';
import { getTheme } from '@/core/Theme';
import { textStyles } from '@/ui/textStyles';

/** Says whom or what the rows below it are. */
export const ListTitle = ({ text }: { text: string }) => (
  <Text role="heading" style={[textStyles.small, styles.title]}>
    {text}
  </Text>
);

const { space } = getTheme();
const styles = StyleSheet.create({
  title: { paddingHorizontal: space.l, paddingBottom: space.s },
});
