/*
 * Combines a text input with its visible label and an error message below it. Only the focus is
 * kept here as state; the text itself stays with the caller, whose remaining props go straight to
 * the input. Focus and error both colour the border, and the error also marks the input as invalid
 * and points to the message by its id.
 */
import { type Ref, useId, useState } from 'react';
import { StyleSheet, Text, TextInput, type TextInputProps, View } from 'react-native';
import { getTheme } from '@/core/Theme';
import { StatusText } from '@/platform/spoken';
import { textStyles } from './textStyles';

interface TextFieldProps extends TextInputProps {
  ref?: Ref<TextInput>;
  /** The field's name, also visible above it unless `labelHidden` is set. */
  label: string;
  /**
   * Hides only the visible text: the input still carries the label for screen readers.
   */
  labelHidden?: boolean;
  /** The error message. */
  error?: string;
}

export function TextField({
  label,
  labelHidden,
  error,
  style,
  onFocus,
  onBlur,
  ...props
}: TextFieldProps) {
  const [focused, setFocused] = useState(false);
  // Unique to each field, so several fields on a page never point to one another's errors.
  const errorId = useId();
  return (
    <View style={styles.field}>
      {!labelHidden && <Text style={textStyles.small}>{label}</Text>}
      <TextInput
        aria-label={label}
        placeholderTextColor={text.quiet}
        selectionColor={olBlue}
        keyboardAppearance="dark"
        // Phones lack these properties: they read the error when it appears.
        {...(error && ({ 'aria-invalid': true, 'aria-describedby': errorId } as object))}
        {...props}
        onFocus={(event) => {
          // These handlers stand after the spread props and call the caller's own, so both the
          // border and the caller learn of the change.
          setFocused(true);
          onFocus?.(event);
        }}
        onBlur={(event) => {
          setFocused(false);
          onBlur?.(event);
        }}
        style={[
          textStyles.body,
          styles.input,
          props.multiline && styles.multiline,
          focused && styles.focused,
          Boolean(error) && styles.wrong,
          style,
        ]}
      />
      {error && (
        <StatusText id={errorId} isUrgent style={[textStyles.small, styles.error]}>
          {error}
        </StatusText>
      )}
    </View>
  );
}

const { olBlue, olRed, surface, space, radius, text } = getTheme();
/**
 * The border is transparent at rest, so colouring it moves nothing. `wrong` comes after `focused`
 * in the input's style list, so a focused field with an error stays red.
 */
const styles = StyleSheet.create({
  field: { gap: space.xs },
  input: {
    minHeight: 48,
    paddingHorizontal: space.m,
    borderWidth: 1.5,
    borderColor: 'transparent',
    borderRadius: radius.m,
    backgroundColor: surface.fill,
    color: text.strong,
    // The border shows the focus; browsers ignore the width of their ring.
    outlineWidth: 0,
    outlineStyle: 'solid',
  },
  multiline: { minHeight: 88, paddingVertical: space.m, textAlignVertical: 'top' },
  focused: { borderColor: olBlue },
  wrong: { borderColor: olRed },
  error: { color: text.danger },
});
