import type { Ref } from 'react';
import { StyleSheet, TextInput, type TextInputProps } from 'react-native';
import { getTheme } from '@/core/Theme';

interface MessageFieldProps extends TextInputProps {
  ref?: Ref<TextInput>;
  onSend: () => void;
  /** High from the beginning, for a longer text. */
  isTall?: boolean;
}

/** What a keyboard with keys says of them; the one on a phone's screen says less. */
interface Keys {
  key: string;
  shiftKey?: boolean;
  isComposing?: boolean;
}

/** Grows with the text up to a few lines. A real keyboard sends with Enter, and breaks the line with Shift. */
export const MessageField = ({ onSend, isTall, ...props }: MessageFieldProps) => (
  <TextInput
    multiline
    aria-label={props.placeholder}
    placeholderTextColor={text.quiet}
    selectionColor={getTheme().olBlue}
    keyboardAppearance="dark"
    onKeyPress={(event) => {
      const { key, shiftKey, isComposing }: Keys = event.nativeEvent;
      if (key !== 'Enter' || shiftKey !== false || isComposing) return;
      event.preventDefault();
      onSend();
    }}
    {...props}
    style={[styles.field, isTall && styles.tall]}
  />
);

const { space, text, type } = getTheme();
const styles = StyleSheet.create({
  field: {
    flex: 1,
    minHeight: 40,
    maxHeight: 132,
    paddingVertical: 9,
    paddingHorizontal: space.m,
    color: 'white',
    fontSize: type.body,
    lineHeight: 22,
    outlineWidth: 0,
    outlineStyle: 'solid',
    // For browsers, whose fields don't grow by themselves.
    ...({ fieldSizing: 'content' } as object),
  },
  tall: { minHeight: 125 },
});
