/*
 * Draws a titled group of pill-shaped options, for a single choice or for several. It holds no
 * selection: for each option it asks the caller whether it is chosen or disabled, and it hands the
 * id of a pressed one back. `role` sets the semantics of both the group and its options, but does
 * not itself limit how many are chosen.
 */
import { StyleSheet, Text, View } from 'react-native';
import { getTheme } from '@/core/Theme';
import { Toggle } from './Toggle';
import { textStyles } from './textStyles';

interface ChoicesProps<Id extends string> {
  title: string;
  /** Only for screen readers, when the title is already visible. */
  titleHidden?: boolean;
  hint?: string;
  /**
   * The ids also serve as React keys, so they must be unique within the list.
   */
  options: readonly { id: Id; text: string }[];
  /** For one choice or several. */
  role: 'radio' | 'checkbox';
  isChosen: (id: Id) => boolean;
  /**
   * Without it no option is disabled.
   */
  isDisabled?: (id: Id) => boolean;
  /** Behind the chosen ones, with white text; otherwise white with dark text. */
  colour?: string;
  /**
   * Chosen options get this handler as well, so the caller decides whether a second press clears
   * the choice or changes nothing.
   */
  onPress: (id: Id) => void;
}

/** A question with its options. */
export const Choices = <Id extends string>({
  title,
  titleHidden,
  hint,
  options,
  role,
  isChosen,
  isDisabled,
  colour,
  onPress,
}: ChoicesProps<Id>) => (
  <View role={role === 'radio' ? 'radiogroup' : 'group'} aria-label={title}>
    {!titleHidden && (
      <View style={styles.head}>
        <Text style={textStyles.strong}>{title}</Text>
        {hint && <Text style={textStyles.caption}>{hint}</Text>}
      </View>
    )}
    <View style={styles.options}>
      {options.map(({ id, text }) => {
        const isOn = isChosen(id);
        const isOff = isDisabled?.(id);
        // The order of the styles matters: the chosen background replaces the normal fill, and the
        // fading comes last. An option that is both chosen and disabled therefore keeps its chosen
        // colour, at an opacity of 0.4.
        return (
          <Toggle
            key={id}
            role={role}
            label={text}
            checked={isOn}
            disabled={isOff}
            onPress={() => onPress(id)}
            style={[
              styles.option,
              isOn && { backgroundColor: colour ?? 'white' },
              isOff && styles.disabled,
            ]}
          >
            <Text style={[textStyles.small, styles.text, isOn && !colour && styles.dark]}>
              {text}
            </Text>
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
  disabled: { opacity: 0.4 },
  text: { fontWeight: '600', color: text.normal },
  dark: { color: olNight },
});
