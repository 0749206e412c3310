/*
 * Shows one e-mail field and a send button, and asks the service to reset the password for the
 * typed address. The address is checked anew on each render, and that result sets the button's
 * tone and decides what sending does. The button and the keyboard's send key share one handler.
 * Success shows a notice and pops the screen; a failure leaves it open with the reason.
 */
import { useState } from 'react';
import { ScrollView, StyleSheet, Text } from 'react-native';
import { ApiClient } from '@/api/ApiClient';
import { reasonOf } from '@/core/reasonOf';
import { getTheme } from '@/core/Theme';
import { ScreenTracker } from '@/core/tracking/ScreenTracker';
import { useScreenView } from '@/core/tracking/useScreenView';
import { useOneAtATime } from '@/core/useOneAtATime';
import { Strings } from '@/i18n/Strings';
import type { ScreenProps } from '@/platform/navigator/types';
import { Button } from '@/ui/Button';
import { showNotice } from '@/ui/dialogs/showNotice';
import { textStyles } from '@/ui/textStyles';
import { DuskScene } from '../../components/DuskScene';
import { EmailField } from '../../components/EmailField';
import { FieldRow } from '../../components/FieldRow';
import { resetRules } from '../../state/emailRules';
import { validate } from '../../state/validate';

const NOTICE_SECONDS = 5;

/** Has a link sent with which a member chooses a new password. */
export default function ResetPasswordView({ navigator }: ScreenProps<'views.ResetPasswordView'>) {
  useScreenView('ResetPasswordView');
  const [tracker] = useState(() => new ScreenTracker('ResetPasswordView'));
  const [email, setEmail] = useState('');
  // Both ways of sending go through this one guard, whose state also drives the button's busy
  // look.
  const { isBusy, once } = useOneAtATime();
  const checked = validate({ email }, resetRules);

  const complain = (message: string) => showNotice(navigator, 'dangerous', message, NOTICE_SECONDS);

  async function request() {
    tracker.trackAction('SendEmail');
    try {
      await ApiClient.sharedInstance().resetPassword({ email });
      showNotice(navigator, 'success', Strings.resetPasswordSDesc, NOTICE_SECONDS);
      navigator.pop();
    } catch (error) {
      // The tracker gets the error's own message, while the member reads the wording from
      // reasonOf.
      const { message } = error as Error;
      tracker.trackError(message);
      complain(reasonOf(error));
    }
  }
  // The button stays pressable with a wrong address, because the press is what tells the member
  // what to correct. No request leaves until the check passes.
  const send = () => (checked.isValid() ? void once(request) : complain(checked.message()));

  return (
    <DuskScene>
      <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.page}>
        <FieldRow glyph="icon_mail">
          <EmailField
            autoFocus
            value={email}
            onChangeText={setEmail}
            returnKeyType="send"
            onSubmitEditing={send}
          />
        </FieldRow>
        <Button
          text={Strings.send}
          tone={checked.isValid() ? 'primary' : 'quiet'}
          busy={isBusy}
          onPress={send}
        />
        <Text style={[textStyles.small, styles.text]}>{Strings.resetPasswordPrompt}</Text>
      </ScrollView>
    </DuskScene>
  );
}

const { space } = getTheme();
const styles = StyleSheet.create({
  page: { gap: space.l, padding: space.xl },
  text: { textAlign: 'center' },
});
