/*
 * Draws a pressable title with an arrow at the far end and leaves the action to the caller.
 */
import { StyleSheet, Text } from 'react-native';
import { getTheme } from '@/core/Theme';
import { Icon } from '@/ui/Icon';
import { Row } from '@/ui/Row';
import { textStyles } from '@/ui/textStyles';

/** A row among reasons that opens a list of more reasons. */
export const LeadingRow = ({ title, onPress }: { title: string; onPress: () => void }) => (
  <Row onPress={onPress} style={styles.row}>
    <Text style={[textStyles.strong, styles.title]}>{title}</Text>
    <Icon name="icon_next" size={18} color={text.quiet} />
  </Row>
);

const { space, surface, text } = getTheme();
/**
 * The inset is a margin without padding, so the hairline is as wide as the content. A long title
 * shrinks and wraps before it can push the arrow out.
 */
const styles = StyleSheet.create({
  row: {
    justifyContent: 'space-between',
    marginHorizontal: space.l,
    paddingHorizontal: 0,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderColor: surface.line,
  },
  title: { flexShrink: 1 },
});
