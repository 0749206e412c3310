/*
 * Shows a code as a row of single inputs that hold no text of their own: the characters come in
 * through boxes and go out through onChange. What a change does to the row, and where the focus
 * goes next, is worked out by typeInto.
 */
import { useEffect, useRef } from 'react';
import { StyleSheet, TextInput, View } from 'react-native';
import { getTheme } from '@/core/Theme';
import { Strings } from '@/i18n/Strings';
import { leftToRight } from '@/platform/direction';
import { typeInto } from '../state/codeBoxes';

interface CodeBoxesProps {
  boxes: readonly string[];
  onChange: (boxes: readonly string[]) => void;
}

/** One box for each digit of the code that was sent. */
export function CodeBoxes({ boxes, onChange }: CodeBoxesProps) {
  // Indexed by place, like boxes. React puts null here when a field unmounts, hence the optional
  // call in focus.
  const fields = useRef<(TextInput | null)[]>([]);
  const focus = (place: number) => fields.current[place]?.focus();
  const isEmpty = !boxes.some(Boolean);
  // Focuses the first box on mount and again whenever the row becomes empty, as it does when
  // sendCode clears the old code.
  useEffect(() => {
    if (isEmpty) fields.current[0]?.focus();
  }, [isEmpty]);

  return (
    // A code is read from left to right in every language.
    <View style={[leftToRight, styles.row]}>
      {boxes.map((character, place) => (
        <TextInput
          // biome-ignore lint/suspicious/noArrayIndexKey: a box is its place
          key={place}
          ref={(field) => {
            fields.current[place] = field;
          }}
          aria-label={`${Strings.olPhoneView_navTitle_enterOtp} ${place + 1}`}
          value={character}
          onChangeText={(text) => {
            // The fields have no maxLength, so a pasted code arrives whole in one of them.
            // "123456" in the first box fills all six and puts the focus on place 5.
            const [next, focused] = typeInto(boxes, place, text);
            onChange(next);
            focus(focused);
          }}
          onKeyPress={({ nativeEvent: { key } }) => {
            // Backspace in an empty box changes no text, so onChangeText stays silent and the step
            // back has to happen here. The earlier box keeps its character, selected by
            // selectTextOnFocus. Deleting in a filled box goes through typeInto instead.
            if (key === 'Backspace' && !character && place > 0) focus(place - 1);
          }}
          inputMode="numeric"
          autoComplete="one-time-code"
          selectTextOnFocus
          selectionColor={olBlue}
          keyboardAppearance="dark"
          style={[styles.box, Boolean(character) && styles.filled]}
        />
      ))}
    </View>
  );
}

const { olBlue, surface, space, radius, text, type } = getTheme();
const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: space.s },
  box: {
    flex: 1,
    minWidth: 0,
    height: 56,
    borderWidth: 1.5,
    borderColor: 'transparent',
    borderRadius: radius.m,
    backgroundColor: surface.fill,
    color: text.strong,
    fontSize: type.large,
    fontWeight: '700',
    textAlign: 'center',
  },
  filled: { borderColor: olBlue },
});
