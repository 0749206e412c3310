/*
 * Draws the two fields for an e-mail address and a password over a form state owned by the caller.
 * Typing goes into `form.change`, and `form.errorOf` supplies the message that colours a field and
 * its name. The keyboard leads from the address to the password and from there to `onDone`.
 */
import { type ComponentProps, useRef } from 'react';
import { StyleSheet, Text, type TextInput, View } from 'react-native';
import { getTheme } from '@/core/Theme';
import { Strings } from '@/i18n/Strings';
import { TextField } from '@/ui/TextField';
import { textStyles } from '@/ui/textStyles';
import type { ApplyFormState } from '../state/useApplyForm';

interface ApplyFormProps {
  form: ApplyFormState;
  onDone: () => void;
}

export function ApplyForm({ form, onDone }: ApplyFormProps) {
  // Each ref lets a press on the field's name focus it; that of the password also serves the
  // keyboard's next key. `submitBehavior` keeps a field from losing focus on submit, so the
  // keyboard stays up in between.
  const email = useRef<TextInput>(null);
  const password = useRef<TextInput>(null);
  return (
    <View style={styles.form}>
      <Field
        ref={email}
        label={Strings.email}
        value={form.value.email}
        onChangeText={form.change('email')}
        error={form.errorOf('email')}
        keyboardType="email-address"
        autoComplete="email"
        returnKeyType="next"
        onSubmitEditing={() => password.current?.focus()}
      />
      <Field
        ref={password}
        label={Strings.password}
        value={form.value.password}
        onChangeText={form.change('password')}
        error={form.errorOf('password')}
        secureTextEntry
        autoComplete="new-password"
        returnKeyType="done"
        onSubmitEditing={onDone}
      />
    </View>
  );
}

/**
 * Narrowed to a required ref object, since the name's press reads `ref.current`. Other props are
 * spread last and replace the defaults: a `style` given here would drop the red border with the
 * rest. The name is drawn outside `TextField` and hidden from screen readers, as the field has the
 * same label.
 */
interface FieldProps extends ComponentProps<typeof TextField> {
  ref: { current: TextInput | null };
}

/** The field is low, so a press on its name counts, too. */
const Field = ({ ref, label, error, ...props }: FieldProps) => (
  <View>
    <Text
      aria-hidden
      onPress={() => ref.current?.focus()}
      style={[textStyles.strong, styles.label, Boolean(error) && styles.wrongLabel]}
    >
      {label}
    </Text>
    <TextField
      ref={ref}
      label={label}
      labelHidden
      error={error}
      autoCapitalize="none"
      autoCorrect={false}
      submitBehavior="submit"
      style={[styles.input, Boolean(error) && styles.wrong]}
      {...props}
    />
  </View>
);

const { space, text } = getTheme();
/**
 * The components read these styles only when they render, by which time the module has run to its
 * end.
 */
const styles = StyleSheet.create({
  form: { gap: space.l },
  label: { paddingBottom: space.xs },
  /** On the dark ground words need a lighter red than the border. */
  wrongLabel: { color: text.danger },
  input: { height: 36, minHeight: 36, fontSize: 17, lineHeight: 22 },
  wrong: { borderColor: '#a94442', color: text.danger },
});
