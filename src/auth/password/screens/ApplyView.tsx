/*
 * Lets a member enter an address and a password, sends them and closes on success. The form state
 * is created here and shared with `ApplyForm`, which draws it; both the keyboard's done key and
 * the Save button lead to `save`. That checks the form first and only then starts `request`, with
 * the overlay shown while it is busy.
 */
import { ScrollView, StyleSheet, Text } from 'react-native';
import { ApiClient } from '@/api/ApiClient';
import { getTheme } from '@/core/Theme';
import { useScreenView } from '@/core/tracking/useScreenView';
import { useOneAtATime } from '@/core/useOneAtATime';
import { Strings } from '@/i18n/Strings';
import type { ScreenProps } from '@/platform/navigator/types';
import { Button } from '@/ui/Button';
import { Alerts } from '@/ui/dialogs/Alerts';
import { LateOverlay } from '@/ui/LateOverlay';
import { NamedColors } from '@/ui/NamedColors';
import { SceneContainer } from '@/ui/SceneContainer';
import { textStyles } from '@/ui/textStyles';
import { ApplyForm } from '../components/ApplyForm';
import { useApplyForm } from '../state/useApplyForm';

/** Has a member set the e-mail address and the password of their account. */
export default function ApplyView({ navigator }: ScreenProps<'views.ApplyView'>) {
  useScreenView('ApplyView');
  const form = useApplyForm();
  const { isBusy, once } = useOneAtATime();

  // Closes only once the service has accepted. A refusal is shown and the form left as it is, to
  // be corrected and sent again. Failures end here, so `save` need not wait for the result.
  async function request() {
    try {
      await ApiClient.sharedInstance().apply(form.value);
      navigator.pop();
    } catch (error) {
      Alerts.failure(error);
    }
  }
  // The problem found is told in an alert, while `errorOf` marks the field itself. Nothing is sent
  // in that case.
  function save() {
    const problem = form.validate();
    if (problem) Alerts.alert(Strings.somethingWrong, problem.message);
    else void once(request);
  }

  return (
    <SceneContainer>
      <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.page}>
        <Text role="heading" style={textStyles.title}>
          {Strings.mustSetEmail}
        </Text>
        <ApplyForm form={form} onDone={save} />
        <Button tone="plain" text={Strings.save} onPress={save} textStyle={styles.save} />
      </ScrollView>
      {isBusy && <LateOverlay />}
    </SceneContainer>
  );
}

const styles = StyleSheet.create({
  page: { gap: getTheme().space.xl, padding: getTheme().space.l },
  save: { color: NamedColors.ButtonBlue },
});
