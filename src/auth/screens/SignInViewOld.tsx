import { useEffect } from 'react';
import { useScreenTracking } from '@/core/tracking/useScreenTracking';
import { useScreenView } from '@/core/tracking/useScreenView';
import { useBackAndroid } from '@/core/useBackAndroid';
import { useScreenEvent } from '@/core/useScreenEvent';
import { Strings } from '@/i18n/Strings';
import { prepareScreen } from '@/platform/navigator/screenCode';
import type { ScreenProps } from '@/platform/navigator/types';
import { showNotice } from '@/ui/dialogs/showNotice';
import { DuskScene } from '../components/DuskScene';
import { EmailForm } from '../components/EmailForm';
import { Terms } from '../components/Terms';
import { useEmailSignIn } from '../state/useEmailSignIn';
import { validators } from '../state/validators';

const { IsEmail, NotEmpty, Length6to32 } = validators;

/** Signing in by e-mail, for members of the older way of signing up. What is wrong is said when they send the form. */
export default function SignInViewOld(props: ScreenProps<'views.SignInViewOld'>) {
  const { navigator } = props;
  useScreenView('SignInViewOld');
  const { buttonClickEvent } = useScreenTracking('SignInViewOld');
  const form = useEmailSignIn({
    ...props,
    buttonClickEvent,
    onProblem: (message) => showNotice(navigator, 'dangerous', message, 5),
  });
  // Loaded now, since the notice may have to tell that the connection is lost.
  useEffect(() => prepareScreen('views.OLNotification'), []);
  const { email, password, isNew, isKorean, tracker } = form;
  useBackAndroid(() => {
    tracker.trackAction('Back');
    navigator.pop();
  });

  // The last failure does not concern what is typed, sent or opened now.
  const forgetProblem = () => navigator.dismissInAppNotification();
  useScreenEvent(navigator, ({ type }) => type === 'willDisappear' && forgetProblem());
  const anew =
    <Args extends unknown[]>(step: (...args: Args) => void) =>
    (...args: Args): undefined => {
      forgetProblem();
      step(...args);
    };
  const { send, setEmail, setPassword } = form;
  const isReady =
    IsEmail.validate(email) && NotEmpty.validate(password) && Length6to32.validate(password);
  return (
    <DuskScene>
      <EmailForm
        form={{
          ...form,
          send: anew(send),
          setEmail: anew(setEmail),
          setPassword: anew(setPassword),
        }}
        navigator={navigator}
        canSend={form.mayAgree}
        isReady={isReady}
        withGlyphs
        footer={
          !isNew &&
          isKorean && (
            <Terms
              words={[Strings.approveTerms5, Strings.approveTerms6, Strings.approveTerms7]}
              navigator={navigator}
              tracker={tracker}
            />
          )
        }
      />
    </DuskScene>
  );
}
