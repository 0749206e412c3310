/*
 * Draws an amount beside a can icon, which screen readers read together as one image.
 */
import {
  type ColorValue,
  type StyleProp,
  StyleSheet,
  Text,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';
import { Strings } from '@/i18n/Strings';
import { readAsOne } from '@/platform/spoken';
import { Icon } from './Icon';

interface CansLabelProps {
  /**
   * A string is shown as it stands, so a ready-made price such as "20/Min" works too.
   */
  cans?: number | string;
  color?: ColorValue;
  size?: number;
  style?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
}

/**
 * Without `cans` there is no spoken label, as the sentence would lack its number. `textStyle`
 * comes last, so it can override `color` and `size` for the text but not for the icon.
 */
export const CansLabel = ({
  cans,
  color = '#fff',
  size = 16,
  style,
  textStyle,
}: CansLabelProps) => (
  <View
    {...readAsOne}
    role="img"
    aria-label={cans === undefined ? undefined : Strings.formatString(Strings.cansDesc, cans)}
    style={[styles.row, style]}
  >
    <Icon name="icon_can" size={size} color={color} />
    <Text style={[styles.amount, { color, fontSize: size }, textStyle]}>{cans}</Text>
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  amount: { fontWeight: '700' },
});
