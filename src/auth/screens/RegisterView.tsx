import { useEffect, useState } from 'react';
import { mayRegisterByPhone } from '@/core/config/signIn';
import { EventBus } from '@/core/EventBus';
import { ScreenTracker } from '@/core/tracking/ScreenTracker';
import { useScreenTracking } from '@/core/tracking/useScreenTracking';
import { useScreenView } from '@/core/tracking/useScreenView';
import type { ScreenProps } from '@/platform/navigator/types';
import { SignInChooser } from '../components/SignInChooser';
import { signInMethods } from '../state/signInMethods';

/** Where a stranger chooses how to come in. */
export default function RegisterView({ navigator }: ScreenProps<'views.RegisterView'>) {
  useScreenView('RegisterView');
  const { buttonClickEvent } = useScreenTracking('RegisterView');
  const [loading, setLoading] = useState(false);
  const [{ tracker, methods }] = useState(() => {
    const tracker = new ScreenTracker('RegisterView');
    const methods = signInMethods({ navigator, tracker, buttonClickEvent, setLoading });
    return { tracker, methods };
  });

  // At the first start the configuration may come a moment after the chooser.
  const [enablePhoneLogin, setEnablePhoneLogin] = useState(mayRegisterByPhone);
  useEffect(() => {
    const look = () => setEnablePhoneLogin(mayRegisterByPhone());
    look();
    const subscription = EventBus.addListener('FirebaseConfigIsReady', look);
    return () => subscription.remove();
  }, []);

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
