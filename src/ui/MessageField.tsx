import type { Ref } from 'react';
import { StyleSheet, TextInput, type TextInputProps } from 'react-native';
import { getTheme } from '@/core/Theme';

interface MessageFieldProps extends TextInputProps {
  ref?: Ref<TextInput>;
  onSend: () => void;
  /** High from the start, for longer texts. */
  isTall?: boolean;
}

/** Hardware keyboards report these; those on the screen don't. */
interface Keys {
  key: string;
  shiftKey?: boolean;
  isComposing?: boolean;
}

/** Grows with its text up to a few lines. On a hardware keyboard Enter sends, and Shift+Enter breaks the line. */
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
    // Browsers need this to grow the field.
    ...({ fieldSizing: 'content' } as object),
  },
  tall: { minHeight: 125 },
});
