/*
 * Renders one form for both signing in and signing up by e-mail. The values, the setters and the
 * send action come from the form object, so the component itself keeps only the two field refs and
 * whether the password is shown. Whether the account is new and whether Korean rules apply decide
 * what stands around the button: the consent checklist, the general terms or the link for a
 * forgotten password. A hook at the end chooses which field gets the focus when the screen
 * appears.
 */
import { type ReactNode, useEffect, useRef, useState } from 'react';
import { ScrollView, StyleSheet, Text, type TextInput } from 'react-native';
import { getTheme } from '@/core/Theme';
import { Strings } from '@/i18n/Strings';
import type { Navigator } from '@/platform/navigator/types';
import { Pressable } from '@/platform/pressable';
import { Button } from '@/ui/Button';
import { Icon } from '@/ui/Icon';
import { TextField } from '@/ui/TextField';
import { textStyles } from '@/ui/textStyles';
import type { EmailSignIn } from '../state/useEmailSignIn';
import { duskBar } from './dusk';
import { EmailField } from './EmailField';
import { FieldRow } from './FieldRow';
import { KoreaPolicyChecklist } from './KoreaPolicyChecklist';
import { Terms } from './Terms';
import { TextLink } from './TextLink';

interface EmailFormProps {
  form: EmailSignIn;
  navigator: Navigator;
  /**
   * Each message is shown only while its own field holds text, so an untouched form shows no
   * errors. An empty message counts as none.
   */
  errors?: { email: string; password: string };
  /** The button may be pressed. */
  canSend: boolean;
  /** The button is highlighted. */
  isReady: boolean;
  withGlyphs?: boolean;
  /** The password can be shown, and ends where the server stops reading. */
  withPeek?: boolean;
  footer?: ReactNode;
}

/**
 * Applied only together with withPeek; without it the password field sets no limit.
 */
const LONGEST_PASSWORD = 32;

export function EmailForm({
  form,
  navigator,
  errors,
  canSend,
  isReady,
  withGlyphs = false,
  withPeek = false,
  footer,
}: EmailFormProps) {
  // New Korean members get the checklist, other new members the terms, and returning members the
  // link for a forgotten password. The Korean regulation text appears for both new and returning
  // members.
  const { isNew, isKorean, isBusy, tracker } = form;
  const passwordField = useRef<TextInput>(null);
  // An address that is already filled in on arrival moves the first focus to the password.
  const firstField = useFocusOnArrival(navigator, passwordField, Boolean(form.email));
  const [isShown, setShown] = useState(false);

  // With "handled", a tap on the button or the eye works while the keyboard is open, instead of
  // being spent on closing it.
  return (
    <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.form}>
      <FieldRow glyph={withGlyphs ? 'icon_mail' : undefined}>
        <EmailField
          ref={firstField}
          value={form.email}
          onChangeText={form.setEmail}
          error={(form.email && errors?.email) || undefined}
          returnKeyType="next"
          onSubmitEditing={() => passwordField.current?.focus()}
        />
      </FieldRow>
      <FieldRow glyph={withGlyphs ? 'icon_pwd' : undefined}>
        <TextField
          ref={passwordField}
          label={Strings.password}
          labelHidden
          placeholder={Strings.password}
          value={form.password}
          onChangeText={form.setPassword}
          error={(form.password && errors?.password) || undefined}
          secureTextEntry={!isShown}
          maxLength={withPeek ? LONGEST_PASSWORD : undefined}
          autoComplete={isNew ? 'new-password' : 'current-password'}
          autoCapitalize="none"
          autoCorrect={false}
          returnKeyType="go"
          submitBehavior="submit"
          onSubmitEditing={canSend ? form.send : undefined}
          style={withPeek && styles.besideEye}
        />
        {withPeek && (
          <Pressable
            role="button"
            aria-label={Strings.showPassword}
            onPressIn={() => setShown(true)}
            onPressOut={() => setShown(false)}
            style={styles.eye}
          >
            <Icon name="icon_view" color={isShown ? text.strong : text.quiet} />
          </Pressable>
        )}
      </FieldRow>
      {isKorean && (
        <Text style={textStyles.small}>{Strings.signinView_krPolicySignUpRegulation}</Text>
      )}
      {isKorean && isNew && (
        <KoreaPolicyChecklist navigator={navigator} ticks={form.ticks} setTicks={form.setTicks} />
      )}
      <Button
        text={isNew ? Strings.signup : Strings.signin}
        tone={isReady ? 'primary' : 'quiet'}
        disabled={!canSend}
        busy={isBusy}
        onPress={form.send}
        style={styles.button}
      />
      {!isNew && (
        <TextLink
          text={Strings.forgotPassword}
          onPress={() => {
            tracker.trackAction('ResetPassword');
            navigator.push({
              screen: 'views.ResetPasswordView',
              title: Strings.forgotPassword,
              navigatorStyle: duskBar,
            });
          }}
        />
      )}
      {isNew && !isKorean && (
        <Terms
          words={[Strings.approveTerms4, Strings.approveTerms2, Strings.approveTerms3]}
          navigator={navigator}
          tracker={tracker}
        />
      )}
      {footer}
    </ScrollView>
  );
}

/** Focuses the first field to fill in, once the screen has come to rest, unless the member types already. */
function useFocusOnArrival(
  navigator: Navigator,
  second: { current: TextInput | null },
  startsThere: boolean,
) {
  const field = useRef<TextInput>(null);
  // State keeps the choice of the first render. The argument changes as soon as an address is
  // typed, and following it would rerun the effect and could move the focus later on.
  const [start] = useState(startsThere ? second : field);
  useEffect(() => {
    // The subscription ends at the first didAppear, so returning from the pushed password screen
    // does not take the focus again.
    const subscription = navigator.listen(({ type }) => {
      if (type !== 'didAppear') return;
      subscription.remove();
      // Both fields are checked, because a member may have tapped either one before the screen
      // came to rest.
      const isTyping = [field, second].some(({ current }) => current?.isFocused());
      if (!isTyping) start.current?.focus();
    });
    // Covers a form that is unmounted before the screen has appeared.
    return () => subscription.remove();
  }, [navigator, start, second]);
  // Belongs on the e-mail field; the password field's ref is the one that the caller passed in.
  return field;
}

const { space, text, touch } = getTheme();
const styles = StyleSheet.create({
  form: { gap: space.m, padding: space.xl, paddingBottom: space.xxl },
  besideEye: { paddingEnd: touch },
  eye: {
    position: 'absolute',
    end: 0,
    top: 0,
    width: touch,
    height: 48,
    alignItems: 'center',
    justifyContent: 'center',
  },
  button: { marginTop: space.s },
});
