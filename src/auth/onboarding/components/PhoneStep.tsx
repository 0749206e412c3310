import { useState } from 'react';
import { ApiClient } from '@/api/ApiClient';
import { isInTW } from '@/core/session/languages';
import { EventTracker } from '@/core/tracking/EventTracker';
import { PhoneVerify } from '@/core/tracking/TrackingEvents';
import { Strings } from '@/i18n/Strings';
import type { Navigator } from '@/platform/navigator/types';
import { AppHint } from '@/ui/AppHint';
import { Alerts } from '@/ui/dialogs/Alerts';
import { ImageAssets } from '@/ui/images';
import OLPhoneView, { type PhoneBindingProps } from '../../phoneBinding/OLPhoneView';
import FirebasePhoneView from '../../screens/FirebasePhoneView';

interface PhoneStepProps extends Required<Pick<PhoneBindingProps, 'setNavTitle'>> {
  navigator: Navigator;
}

/** Offers to verify the phone. However it ends, the member leaves the step by the bar above. */
export const PhoneStep = ({ navigator, setNavTitle }: PhoneStepProps) =>
  isInTW() ? (
    <OLPhoneView navigator={navigator} setNavTitle={setNavTitle} />
  ) : (
    <HostedVerification navigator={navigator} />
  );

function HostedVerification({ navigator }: { navigator: Navigator }) {
  const [isVerified, setVerified] = useState(false);
  const [attempt, setAttempt] = useState(1);

  async function verify(id_token: string) {
    try {
      const { success } = await ApiClient.sharedInstance().verifyFirebasePhone({ id_token });
      if (!success) throw new Error(Strings.verifyFailed);
      EventTracker.trackEvent(PhoneVerify.RegisterSuccess);
      setVerified(true);
    } catch (error) {
      const { message } = error as Error;
      EventTracker.trackEvent(PhoneVerify.RegisterFailed, { error: message });
      Alerts.alert(message);
      // The page hides once it has told its token; another try needs a new one.
      setAttempt(attempt + 1);
    }
  }

  if (isVerified)
    return <AppHint image={ImageAssets.icon_success} hintText={Strings.verifySuccess} />;
  return <FirebasePhoneView key={attempt} navigator={navigator} login={verify} />;
}
