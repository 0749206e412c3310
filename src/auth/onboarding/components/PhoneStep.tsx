/*
 * Runs the phone verification in one of two ways, chosen by `isInTW`. `OLPhoneView` gets
 * `onVerified` as its closing action, while `HostedVerification` confirms a token from
 * `FirebasePhoneView` through `confirmPhone`, shows a success hint and then calls `onVerified`
 * itself.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet } from 'react-native';
import { confirmPhone } from '@/api/confirmPhone';
import { isInTW } from '@/core/session/languages';
import { EventTracker } from '@/core/tracking/EventTracker';
import { PhoneVerify } from '@/core/tracking/TrackingEvents';
import { Strings } from '@/i18n/Strings';
import type { Navigator } from '@/platform/navigator/types';
import { NextPart } from '@/platform/readFrom/NextPart';
import { AppHint } from '@/ui/AppHint';
import { Alerts } from '@/ui/dialogs/Alerts';
import { ImageAssets } from '@/ui/images';
import OLPhoneView, { type PhoneBindingProps } from '../../phoneBinding/OLPhoneView';
import FirebasePhoneView from '../../screens/FirebasePhoneView';

interface PhoneStepProps extends Required<Pick<PhoneBindingProps, 'setNavTitle'>> {
  navigator: Navigator;
  /** Runs once the member has read that it worked. */
  onVerified: () => void;
}

/** Offers to verify the phone. */
export const PhoneStep = ({ navigator, setNavTitle, onVerified }: PhoneStepProps) =>
  isInTW() ? (
    <OLPhoneView
      navigator={navigator}
      setNavTitle={setNavTitle}
      shouldPopView={{ enabled: true, action: onVerified }}
    />
  ) : (
    <HostedVerification navigator={navigator} onVerified={onVerified} />
  );

/**
 * The hint stays for two seconds before the onboarding goes on.
 */
const HINT_MS = 2000;

function HostedVerification({ navigator, onVerified }: Omit<PhoneStepProps, 'setNavTitle'>) {
  const [isVerified, setVerified] = useState(false);

  // Calls the newest `onVerified` without making it a dependency; otherwise a parent that passes a
  // new function at each render would restart the wait.
  const goOn = useEffectEvent(onVerified);
  useEffect(() => {
    if (!isVerified) return;
    const hint = setTimeout(() => goOn(), HINT_MS);
    // If the step goes away during the hint, the timer goes with it and `onVerified` is not
    // called.
    return () => clearTimeout(hint);
  }, [isVerified]);

  // Answers true or false to `FirebasePhoneView` instead of throwing. A failure is tracked and
  // shown here, and the member stays on the phone view.
  async function verify(idToken: string) {
    try {
      await confirmPhone(idToken);
      EventTracker.trackEvent(PhoneVerify.RegisterSuccess);
      // Swaps the phone view for the hint, and through the effect above starts the wait.
      setVerified(true);
      return true;
    } catch (error) {
      const { message } = error as Error;
      EventTracker.trackEvent(PhoneVerify.RegisterFailed, { error: message });
      Alerts.failure(error);
      return false;
    }
  }

  if (isVerified)
    return <AppHint image={ImageAssets.icon_success} hintText={Strings.verifySuccess} />;
  return (
    <NextPart style={styles.page}>
      <FirebasePhoneView navigator={navigator} login={verify} />
    </NextPart>
  );
}

const styles = StyleSheet.create({ page: { flex: 1 } });
