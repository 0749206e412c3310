/*
 * Wires the sign-in methods to the chooser and keeps two pieces of state for it: whether an
 * attempt is loading, and whether phone sign-in is offered.
 */
import { useEffect, useState } from 'react';
import { mayRegisterByPhone } from '@/core/config/signIn';
import { ScreenTracker } from '@/core/tracking/ScreenTracker';
import { useScreenTracking } from '@/core/tracking/useScreenTracking';
import { useScreenView } from '@/core/tracking/useScreenView';
import { useEvent } from '@/core/useEvent';
import type { ScreenProps } from '@/platform/navigator/types';
import { SignInChooser } from '../components/SignInChooser';
import { signInMethods } from '../state/signInMethods';

/** Where a stranger chooses how to come in. */
export default function RegisterView({ navigator }: ScreenProps<'views.RegisterView'>) {
  useScreenView('RegisterView');
  const { buttonClickEvent } = useScreenTracking('RegisterView');
  const [loading, setLoading] = useState(false);
  // The initialiser runs once, so tracker and methods stay the same objects through all renders.
  // They keep the navigator and buttonClickEvent of the first one.
  const [{ tracker, methods }] = useState(() => {
    const tracker = new ScreenTracker('RegisterView');
    const methods = signInMethods({ navigator, tracker, buttonClickEvent, setLoading });
    return { tracker, methods };
  });

  // At the first start the configuration may come a moment after the chooser.
  const [enablePhoneLogin, setEnablePhoneLogin] = useState(mayRegisterByPhone);
  useEvent('FirebaseConfigIsReady', () => setEnablePhoneLogin(mayRegisterByPhone()));
  // Reads the value again after mounting, since a change between the first render and the
  // subscription would bring no event here.
  useEffect(() => setEnablePhoneLogin(mayRegisterByPhone()), []);

  return (
    <SignInChooser
      {...methods}
      enablePhoneLogin={enablePhoneLogin}
      loading={loading}
      trackAction={(action) => tracker.trackAction(action)}
      navigator={navigator}
    />
  );
}
