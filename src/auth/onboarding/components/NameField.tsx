/*
 * A controlled text field for the display name: the parent holds the text, and the keyboard's next
 * key calls `onDone`. The `submit` behaviour keeps the focus in the field on that key, so the
 * keyboard does not close by itself.
 */
import { useEffect, useRef } from 'react';
import { StyleSheet, type TextInput } from 'react-native';
import { getTheme } from '@/core/Theme';
import { Strings } from '@/i18n/Strings';
import { LONGEST_NAME } from '@/models/lengths';
import { TextField } from '@/ui/TextField';
import { Steps } from '../state/Steps';

interface NameFieldProps {
  name: string;
  onChange: (name: string) => void;
  onDone: () => void;
  /** The screen has come to rest, so that the keyboard may come. */
  hasArrived: boolean;
}

export function NameField({ name, onChange, onDone, hasArrived }: NameFieldProps) {
  const field = useRef<TextInput>(null);
  // Focus waits for `hasArrived` instead of using autofocus, so the keyboard does not rise while
  // the screen is still moving. It is asked for again only if the flag drops and returns.
  useEffect(() => {
    if (hasArrived) field.current?.focus();
  }, [hasArrived]);
  return (
    <TextField
      ref={field}
      label={Strings.name}
      labelHidden
      placeholder={Steps.DisplayName.showTextInput.placeholderText}
      value={name}
      onChangeText={onChange}
      maxLength={LONGEST_NAME}
      autoComplete="nickname"
      autoCorrect={false}
      returnKeyType="next"
      submitBehavior="submit"
      onSubmitEditing={onDone}
      style={styles.input}
    />
  );
}

const { type } = getTheme();
const styles = StyleSheet.create({
  input: { minHeight: 64, fontSize: type.title, textAlign: 'center' },
});
