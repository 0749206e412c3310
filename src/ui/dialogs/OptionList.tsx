/*
 * Draws options as a radio group in which one row can be marked with a fill and a check. It keeps
 * no state: a press reports the row's index through `onSelect`, and the mark moves only when the
 * parent passes a new `selected`.
 */
import { Image, StyleSheet, Text, View } from 'react-native';
import { getTheme } from '@/core/Theme';
import { Icon } from '../Icon';
import { Toggle } from '../Toggle';
import { textStyles } from '../textStyles';
import type { DialogOption } from './DialogSettings';

interface OptionListProps {
  /**
   * The texts must differ, since they are the React keys of the rows.
   */
  options: readonly DialogOption[];
  /**
   * An index into `options`. A value outside the list, such as -1, leaves every row unmarked.
   */
  selected: number;
  /**
   * Also called when the marked row is pressed again.
   */
  onSelect: (index: number) => void;
}

export const OptionList = ({ options, selected, onSelect }: OptionListProps) => (
  <View role="radiogroup" style={styles.list}>
    {options.map(({ icon, text }, index) => (
      <Toggle
        key={text}
        role="radio"
        label={text}
        checked={index === selected}
        onPress={() => onSelect(index)}
        style={[styles.option, index === selected && styles.selected]}
      >
        {icon && <Image source={icon} style={styles.icon} />}
        <Text style={[textStyles.strong, styles.text]}>{text}</Text>
        {index === selected && <Icon name="icon_check" size={20} color={olBlue} />}
      </Toggle>
    ))}
  </View>
);

const { olBlue, surface, space, radius } = getTheme();
const styles = StyleSheet.create({
  list: { paddingHorizontal: space.l, paddingBottom: space.l, gap: space.xs },
  option: {
    minHeight: 56,
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.m,
    paddingHorizontal: space.m,
    borderRadius: radius.l,
  },
  selected: { backgroundColor: surface.fill },
  icon: { width: 40, height: 40, borderRadius: radius.round },
  text: { flex: 1 },
});
