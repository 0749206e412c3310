/*
 * Shows one of two ways off the phone sign-in, chosen by whether the member has a Google address.
 * With one there is just the Google button; without one, a password field and a button to send it.
 * Both buttons call `send`, which hands over to the matching function in `leavePhoneLogin` and
 * keeps the overlay up until that is done.
 */
import { useState } from 'react';
import { ScrollView, StyleSheet, Text } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { getTheme } from '@/core/Theme';
import { ScreenTracker } from '@/core/tracking/ScreenTracker';
import { useScreenTracking } from '@/core/tracking/useScreenTracking';
import { Strings } from '@/i18n/Strings';
import type { ScreenProps } from '@/platform/navigator/types';
import { Button } from '@/ui/Button';
import { Icon } from '@/ui/Icon';
import { LoadingOverlay } from '@/ui/LoadingOverlay';
import { SceneContainer } from '@/ui/SceneContainer';
import { TextField } from '@/ui/TextField';
import { Toggle } from '@/ui/Toggle';
import { textStyles } from '@/ui/textStyles';
import { FieldRow } from '../../components/FieldRow';
import { ProviderButton } from '../../components/ProviderButton';
import { chooseGoogleAccount, choosePassword } from '../state/leavePhoneLogin';

/**
 * Five characters leave the send button disabled, the sixth enables it. The length is counted as
 * typed, spaces included.
 */
const SHORTEST_PASSWORD = 6;

/** Takes members off the sign-in by phone: to a password, or to the Google account that is known of them. */
export default function PhoneLoginResetPassword({
  navigator,
  user,
}: ScreenProps<'views.PhoneLoginResetPassword'>) {
  useScreenTracking('PhoneLoginResetPassword');
  // The initializer makes one tracker for the life of the screen. It is for the functions that
  // `send` calls, apart from the tracking hook above.
  const [tracker] = useState(() => new ScreenTracker('PhoneLoginResetPassword'));
  const [password, setPassword] = useState('');
  const [isShown, setShown] = useState(false);
  const [isBusy, setBusy] = useState(false);
  const { top } = useSafeAreaInsets();
  // Decides the title, the explanation, the controls and the request alike, so they cannot
  // disagree. An empty address counts as none, and the line that shows the address then falls back
  // to `user.email` by the same rule.
  const hasGoogle = Boolean(user.googleEmail);

  // A press during a running request is dropped. The flag goes up before the call and comes down
  // after it, whether or not the member has left the phone sign-in by then.
  async function send() {
    if (isBusy) return;
    setBusy(true);
    const screen = { navigator, tracker, user };
    // The typed password goes only to `choosePassword`. On the Google way its field is never
    // shown, so the state stays empty.
    await (hasGoogle ? chooseGoogleAccount(screen) : choosePassword(screen, password));
    setBusy(false);
  }

  // The page's top padding is replaced, not added to: with an inset of 40 it is 40 plus `space.l`,
  // so the title starts below the status bar. Taps are handled while the keyboard is up, so the
  // first press on the eye or the button counts.
  return (
    <SceneContainer>
      <ScrollView
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={[styles.page, { paddingTop: top + space.l }]}
      >
        <Text role="heading" style={[textStyles.title, styles.text]}>
          {hasGoogle
            ? Strings.phoneLoginResetPassword_loginAgain
            : Strings.phoneLoginResetPassword_resetPassword}
        </Text>
        <Text style={textStyles.body}>
          {hasGoogle ? Strings.setPasswordFromSmsDescGmail : Strings.setPasswordFromSmsDescMail}
        </Text>
        <Text style={textStyles.strong}>{user.googleEmail || user.email}</Text>
        {hasGoogle ? (
          <ProviderButton kind="Google" onPress={send} />
        ) : (
          <>
            <FieldRow glyph="icon_pwd">
              <TextField
                label={Strings.password}
                labelHidden
                autoFocus
                placeholder={Strings.password}
                value={password}
                onChangeText={setPassword}
                secureTextEntry={!isShown}
                autoComplete="new-password"
                autoCapitalize="none"
                autoCorrect={false}
                style={styles.besideEye}
              />
              <Toggle
                role="switch"
                label={Strings.showPassword}
                checked={isShown}
                onPress={() => setShown(!isShown)}
                style={styles.eye}
              >
                <Icon name="icon_view" color={isShown ? text.strong : text.quiet} />
              </Toggle>
            </FieldRow>
            <Button
              text={Strings.professionRequestSend}
              disabled={password.length < SHORTEST_PASSWORD}
              onPress={send}
            />
          </>
        )}
      </ScrollView>
      {isBusy && <LoadingOverlay />}
    </SceneContainer>
  );
}

/**
 * Here `text` is the theme's set of text colours, which the eye uses: strong while the password is
 * readable, quiet while it is hidden. The entry `text` in the styles below is something else and
 * only centres the title.
 */
const { space, text, touch } = getTheme();
/**
 * The eye lies over the end of the field, and `besideEye` keeps the same width free, so typed
 * characters do not run under it. Change both together. As `end` and `paddingEnd` follow the
 * reading direction, the eye moves to the left in right-to-left languages.
 */
const styles = StyleSheet.create({
  page: { gap: space.l, padding: space.xl },
  text: { textAlign: 'center' },
  besideEye: { paddingEnd: touch },
  eye: {
    position: 'absolute',
    end: 0,
    width: touch,
    height: 48,
    alignItems: 'center',
    justifyContent: 'center',
  },
});
