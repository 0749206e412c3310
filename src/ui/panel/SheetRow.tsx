/*
 * Lays out the choices of a sheet as pressable rows. A wrapper widens them to the sheet's edges,
 * and each row puts its text between optional leading and trailing parts and hands its other props
 * to `Row`.
 */
import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, Text, type TextStyle, View } from 'react-native';
import { getTheme } from '@/core/Theme';
import { Row, type RowProps } from '../Row';
import { textStyles } from '../textStyles';

interface SheetRowProps extends Omit<RowProps, 'children'> {
  text: string;
  leading?: ReactNode;
  trailing?: ReactNode;
  /**
   * Comes before the disabled colour in the style list, so a colour given here gives way on a
   * disabled row.
   */
  textStyle?: StyleProp<TextStyle>;
}

/** The rows of a sheet, from edge to edge. */
export const SheetRows = ({ children }: { children: ReactNode }) => (
  <View style={styles.rows}>{children}</View>
);

/** An action of a sheet. */
export const SheetRow = ({ text, leading, trailing, textStyle, ...row }: SheetRowProps) => (
  <Row {...row}>
    {leading}
    <Text style={[textStyles.strong, styles.text, textStyle, row.disabled && styles.disabled]}>
      {text}
    </Text>
    {trailing}
  </Row>
);

const { space, text: colours } = getTheme();
const styles = StyleSheet.create({
  // Cancels the sheet's padding.
  rows: { marginHorizontal: -space.l },
  text: { flexShrink: 1 },
  disabled: { color: colours.faint },
});
