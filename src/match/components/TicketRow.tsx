/*
 * Shows a count beside a text that explains it, as a row that reacts to presses only if the caller
 * passes onPress; without it the row is disabled.
 */
import { StyleSheet, Text } from 'react-native';
import { getTheme } from '@/core/Theme';
import { Icon } from '@/ui/Icon';
import { Tappable } from '@/ui/Tappable';
import { textStyles } from '@/ui/textStyles';
import type { Count } from '../state/useTickets';

interface TicketRowProps {
  count: Count;
  text: string;
  onPress?: () => void;
}

/** The number of tickets, and their use. */
export const TicketRow = ({ count, text, onPress }: TicketRowProps) => (
  <Tappable disabled={!onPress} onPress={onPress} style={styles.row}>
    <Icon name="icon_ticket" size={18} color="#FFC08F" />
    <Text style={textStyles.strong}>{count}</Text>
    <Text style={[textStyles.small, styles.text]}>{text}</Text>
  </Tappable>
);

const { space, touch } = getTheme();
/**
 * The row's maxWidth and the text's flexShrink work together: a long text wraps instead of pushing
 * the row past its parent.
 */
const styles = StyleSheet.create({
  row: {
    minHeight: touch,
    maxWidth: '100%',
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.s,
  },
  text: { flexShrink: 1 },
});
