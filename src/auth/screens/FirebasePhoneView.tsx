import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { confirmPhone } from '@/api/confirmPhone';
import { session } from '@/core/session/state';
import { settings } from '@/core/settings';
import { useScreenTracking } from '@/core/tracking/useScreenTracking';
import { Strings } from '@/i18n/Strings';
import type { Navigator } from '@/platform/navigator/types';
import { PageFrame } from '@/ui/browser/PageFrame';
import { Alerts } from '@/ui/dialogs/Alerts';
import { LoadingOverlay } from '@/ui/LoadingOverlay';
import { SceneContainer } from '@/ui/SceneContainer';
import { idTokenIn } from '../state/idTokenIn';

export interface PhonePageProps {
  /** Takes the token that proves the number. False means that it was refused, and the page begins anew. */
  login?: (idToken: string) => unknown;
  /** The member gets no further without a number: the screen hands the token to the service itself. */
  isForceVerified?: boolean;
  /** Runs after that. */
  callback?: () => void;
  shouldPopView?: unknown;
  showCancelButton?: { action: () => void };
}

/** The page speaks to its own window; the app listens in. Pages that test the function see the browser's own. */
const POSTS_TO_APP = `{
  const post = window.postMessage.bind(window);
  window.postMessage = (message, ...rest) => {
    if (typeof message === 'string') window.ReactNativeWebView.postMessage(message);
    post(message, ...rest);
  };
  window.postMessage.toString = () => 'function postMessage() { [native code] }';
}`;

/** The service's page on which a phone number is verified. */
export default function FirebasePhoneView({
  navigator,
  login,
  isForceVerified,
  callback,
  shouldPopView,
  showCancelButton,
}: PhonePageProps & { navigator: Navigator }) {
  useScreenTracking('FirebasePhoneView');
  const [address] = useState(pageAddress);
  const [isTaken, setTaken] = useState(false);
  const [attempt, setAttempt] = useState(1);

  const cancel = useEffectEvent(() => showCancelButton?.action());
  const hasCancel = Boolean(showCancelButton);
  useEffect(() => {
    if (!hasCancel) return;
    const button = {
      id: 'cancel',
      component: 'button.CancelButton',
      passProps: { cancel: () => cancel() },
    } as const;
    navigator.setButtons({ rightButtons: [button] });
  }, [navigator, hasCancel]);

  async function take(idToken: string) {
    setTaken(true);
    const answer = isForceVerified ? await verify(idToken) : login?.(idToken);
    if (answer !== false) {
      if (isForceVerified) callback?.();
      if (shouldPopView) navigator.pop();
    }
    if ((await answer) === false) beginAnew();
  }

  /** Loads the page again: a refused code can't be used twice. */
  function beginAnew() {
    setAttempt(attempt + 1);
    setTaken(false);
  }

  function onMessage(text: string, origin: string) {
    // A token from another site could sign the member in to a stranger's account.
    const idToken = origin === new URL(address).origin && !isTaken && idTokenIn(text);
    if (idToken) void take(idToken);
  }

  return (
    <SceneContainer>
      <View style={[styles.page, isTaken && styles.hidden]} aria-hidden={isTaken}>
        <PageFrame
          key={attempt}
          url={address}
          title={Strings.verifyTitle}
          onMessage={onMessage}
          script={POSTS_TO_APP}
        />
      </View>
      {isTaken && <LoadingOverlay />}
    </SceneContainer>
  );
}

function pageAddress(): string {
  const base = session.user?.phoneVerifyConfig?.url || settings.PHONE_VERIFICATION_URL;
  return `${base}/?country=${session.countryCode ?? ''}`;
}

async function verify(idToken: string) {
  try {
    await confirmPhone(idToken);
    return true;
  } catch (error) {
    Alerts.failure(error);
    return false;
  }
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  hidden: { opacity: 0, pointerEvents: 'none' },
});
