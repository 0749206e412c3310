/*
 * Joins two sources of errors in one e-mail form: the live check of the typed text, and the
 * failure that the last attempt reported together with the text it concerned.
 */
import { useState } from 'react';
import { useScreenTracking } from '@/core/tracking/useScreenTracking';
import type { ScreenProps } from '@/platform/navigator/types';
import { DuskScene } from '../components/DuskScene';
import { EmailForm } from '../components/EmailForm';
import { liveCheck } from '../state/emailRules';
import { useEmailSignIn } from '../state/useEmailSignIn';

/** Sign-in and registration by e-mail; what is wrong stands under the fields while the member types. */
export default function SignInView(props: ScreenProps<'views.SignInView'>) {
  const { buttonClickEvent } = useScreenTracking('SignInView', props);
  /** The failure of the last attempt, until a field changes. */
  const [problem, setProblem] = useState({ message: '', isSent: true, fields: '' });
  const form = useEmailSignIn({
    ...props,
    buttonClickEvent,
    // `fields` is declared below, so the hook may call this only after its own call has returned.
    onProblem: (message, isSent) => setProblem({ message, isSent, fields }),
  });
  const fields = `${form.email}\n${form.password}`;

  const live = liveCheck(form);
  // The initial '' never matches, since `fields` holds at least the line break.
  const isCurrent = problem.fields === fields;
  // A failure with `isSent` false blocks the same text until a field changes; with `isSent` true
  // it may go out again.
  const mayTry = !live.email && !live.password && (!isCurrent || problem.isSent);
  const canSend = mayTry && form.mayAgree;
  return (
    <DuskScene>
      <EmailForm
        form={form}
        navigator={props.navigator}
        errors={{ ...live, email: live.email || (isCurrent ? problem.message : '') }}
        canSend={canSend}
        isReady={canSend}
        withPeek
      />
    </DuskScene>
  );
}
