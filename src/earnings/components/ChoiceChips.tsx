/*
 * Draws a wrapping row of chips that behaves as one radio group. The choice lives with the caller:
 * a tap reports the chip's id through onChoose, and the blue fill moves once that id comes back as
 * chosen.
 */
import { StyleSheet, Text, View } from 'react-native';
import { getTheme } from '@/core/Theme';
import { Toggle } from '@/ui/Toggle';
import { textStyles } from '@/ui/textStyles';

interface ChoiceChipsProps {
  label: string;
  /**
   * The ids serve as React keys, so they must differ from one another.
   */
  choices: readonly { id: string; text: string }[];
  /**
   * Left undefined, no chip is checked.
   */
  chosen?: string;
  onChoose: (id: string) => void;
}

/** A few things of which one is chosen. */
export const ChoiceChips = ({ label, choices, chosen, onChoose }: ChoiceChipsProps) => (
  <View role="radiogroup" aria-label={label} style={styles.chips}>
    {choices.map(({ id, text }) => (
      <Toggle
        key={id}
        role="radio"
        label={text}
        checked={id === chosen}
        onPress={() => onChoose(id)}
        style={[styles.chip, id === chosen && styles.chosen]}
      >
        <Text style={textStyles.strong}>{text}</Text>
      </Toggle>
    ))}
  </View>
);

const { solid, surface, space, radius, touch } = getTheme();
const styles = StyleSheet.create({
  chips: { flexDirection: 'row', flexWrap: 'wrap', gap: space.s },
  chip: {
    minHeight: touch,
    justifyContent: 'center',
    paddingHorizontal: space.l,
    borderRadius: radius.round,
    backgroundColor: surface.fill,
  },
  chosen: { backgroundColor: solid.blue },
});
