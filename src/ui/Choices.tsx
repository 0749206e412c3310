import { StyleSheet, Text, View } from 'react-native';
import { getTheme } from '@/core/Theme';
import { Toggle } from './Toggle';
import { textStyles } from './textStyles';

interface ChoicesProps<Id extends string> {
  title: string;
  hint?: string;
  options: readonly { id: Id; text: string }[];
  /** One can be chosen, or several. */
  role: 'radio' | 'checkbox';
  isChosen: (id: Id) => boolean;
  isDisabled?: (id: Id) => boolean;
  onPress: (id: Id) => void;
}

/** A question, and all that may be answered. */
export const Choices = <Id extends string>({
  title,
  hint,
  options,
  role,
  isChosen,
  isDisabled,
  onPress,
}: ChoicesProps<Id>) => (
  <View role={role === 'radio' ? 'radiogroup' : 'group'} aria-label={title}>
    <View style={styles.head}>
      <Text style={textStyles.strong}>{title}</Text>
      {hint && <Text style={textStyles.caption}>{hint}</Text>}
    </View>
    <View style={styles.options}>
      {options.map(({ id, text }) => {
        const isOn = isChosen(id);
        const isOff = isDisabled?.(id);
        return (
          <Toggle
            key={id}
            role={role}
            label={text}
            checked={isOn}
            disabled={isOff}
            onPress={() => onPress(id)}
            style={[styles.option, isOn && styles.chosen, isOff && styles.disabled]}
          >
            <Text style={[textStyles.small, styles.text, isOn && styles.chosenText]}>{text}</Text>
          </Toggle>
        );
      })}
    </View>
  </View>
);

const { space, surface, text, touch, radius, olNight } = getTheme();
const styles = StyleSheet.create({
  head: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'baseline',
    gap: space.s,
    paddingBottom: space.s,
  },
  options: { flexDirection: 'row', flexWrap: 'wrap', gap: space.s },
  option: {
    minHeight: touch,
    justifyContent: 'center',
    paddingHorizontal: space.l,
    borderRadius: radius.round,
    backgroundColor: surface.fill,
  },
  chosen: { backgroundColor: 'white' },
  disabled: { opacity: 0.4 },
  text: { fontWeight: '600', color: text.normal },
  chosenText: { color: olNight },
});
