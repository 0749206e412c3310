/*
 * Shows a title with its value at the end of the row, followed by optional children. It holds no
 * state.
 */
import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { getTheme } from '@/core/Theme';
import { Icon } from '@/ui/Icon';
import { Row } from '@/ui/Row';
import { textStyles } from '@/ui/textStyles';

interface ValueRowProps {
  title: string;
  value?: string;
  /**
   * Also decides on the arrow: without a handler the row shows none, so it does not look as if it
   * opened something.
   */
  onPress?: () => void;
  /** Stands behind the value. */
  children?: ReactNode;
}

/** One thing about the member, and what they have said about it. */
export const ValueRow = ({ title, value, onPress, children }: ValueRowProps) => (
  <Row onPress={onPress}>
    <Text style={textStyles.body}>{title}</Text>
    <View style={styles.value}>
      <Text numberOfLines={2} style={textStyles.strong}>
        {value}
      </Text>
    </View>
    {children}
    {onPress && <Icon name="icon_next" size={18} color={getTheme().text.quiet} />}
  </Row>
);

/**
 * The value takes the remaining width and wraps to two lines at most.
 */
const styles = StyleSheet.create({ value: { flex: 1, alignItems: 'flex-end' } });
