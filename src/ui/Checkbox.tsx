/*
 * Draws a labelled checkbox whose state belongs to the caller. A press only reports the wanted
 * value; the mark changes once the caller passes the new `checked`.
 */
import { StyleSheet, Text, View } from 'react-native';
import { getTheme } from '@/core/Theme';
import { Icon } from './Icon';
import { Toggle } from './Toggle';
import { textStyles } from './textStyles';

interface CheckboxProps {
  label: string;
  checked: boolean;
  /**
   * Gets the new value: a press while `checked` is true calls it with false.
   */
  onChange: (checked: boolean) => void;
}

/** The whole row can be pressed. */
export const Checkbox = ({ label, checked, onChange }: CheckboxProps) => (
  <Toggle
    role="checkbox"
    label={label}
    checked={checked}
    onPress={() => onChange(!checked)}
    style={styles.row}
  >
    {checked ? <Icon name="icon_checkbox" color={olBlue} /> : <View style={styles.ring} />}
    <Text style={[textStyles.small, styles.label]}>{label}</Text>
  </Toggle>
);

const { olBlue, radius, space, touch, text } = getTheme();
/**
 * With its margins the empty ring takes up 20 + 2 × 2 = 24 in each direction. The label stays in
 * place on a change only if the checked icon is just as wide.
 */
const styles = StyleSheet.create({
  row: { minHeight: touch, flexDirection: 'row', alignItems: 'center', gap: space.s },
  ring: {
    width: 20,
    height: 20,
    margin: 2,
    borderWidth: 2,
    borderRadius: radius.round,
    borderColor: text.faint,
  },
  label: { flexShrink: 1, color: text.normal },
});
