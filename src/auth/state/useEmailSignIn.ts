import { useState } from 'react';
import { ApiClient } from '@/api/ApiClient';
import { isRefusal } from '@/api/ServerError';
import { Constants } from '@/core/Constants';
import { setAsyncStorageItem, storeToken } from '@/core/keep';
import { NativeBridge } from '@/core/NativeBridge';
import { reasonOf } from '@/core/reasonOf';
import { sendOnce } from '@/core/sendOnce';
import { isInKR } from '@/core/session/languages';
import { RegisterBtn } from '@/core/tracking/ButtonNames';
import { ScreenTracker } from '@/core/tracking/ScreenTracker';
import { useOneAtATime } from '@/core/useOneAtATime';
import type { User } from '@/models/User';
import type { Navigator } from '@/platform/navigator/types';
import { useIsOpen } from '@/platform/navigator/useIsOpen';
import { AuthHelper } from '../AuthHelper';
import { loginRules, registrationRules } from './emailRules';
import { isAgreed, noTicks } from './policyTicks';
import { pushFields } from './pushFields';
import { validate } from './validate';

export interface EmailScreenProps {
  type?: 'register' | 'login';
  /** The address that signed in last on this device, or was to be registered when no answer came. */
  email?: string;
}

interface Screen extends EmailScreenProps {
  navigator: Navigator;
  buttonClickEvent: (name: string) => void;
  /** Tells the member what went wrong; `isSent` when the server has seen the form. */
  onProblem: (message: string, isSent: boolean) => void;
}

/** Registration and sign-in with an e-mail address: what the member has entered, and the request. */
export function useEmailSignIn({
  type = 'register',
  email: known = '',
  navigator,
  buttonClickEvent,
  onProblem,
}: Screen) {
  const isNew = type === 'register';
  const isKorean = isInKR();
  const [email, setEmail] = useState(isNew ? '' : known);
  const [password, setPassword] = useState('');
  const [ticks, setTicks] = useState(noTicks);
  const { isBusy, once } = useOneAtATime();
  const isOpen = useIsOpen();
  const [tracker] = useState(() => new ScreenTracker(`SignInView${isNew ? 'Register' : 'SignIn'}`));

  const action = isNew ? 'SignUp' : 'SignIn';

  async function enter(member: User) {
    tracker.trackAction(`${action}Success`);
    await storeToken(member.token ?? '');
    await new AuthHelper(navigator).authSuccess(member, isNew ? 'Mail' : undefined);
    NativeBridge.logEvent(isNew ? 'signIn_register' : 'signIn_login');
    if (isNew) NativeBridge.reportWithConversionId(Constants.CONVERSION_TRACKING_REGISTER);
  }

  async function send() {
    const checked = validate({ email, password }, isNew ? registrationRules(isKorean) : loginRules);
    if (!checked.isValid()) return onProblem(checked.message(), false);

    tracker.trackAction(action);
    try {
      const member = await request();
      // Without a member the maintenance page has taken over.
      if (member) await enter(member);
    } catch (error) {
      const { message } = error as Error;
      if (isNew) buttonClickEvent(RegisterBtn.registerError_Mail);
      tracker.trackError(message);
      onProblem(reasonOf(error), true);
    }
  }

  async function request() {
    const client = ApiClient.sharedInstance();
    const fields = { avatar_experiment: true, email, password, ...(await pushFields()) };
    const signIn = () => client.login({ ...fields, enable_phone_register: true });
    if (!isNew) return signIn();
    await setAsyncStorageItem(Constants.APPROVE_TERMS_KEY, 'true');
    try {
      return await sendOnce(client.register, [fields], {
        which: [email, password],
        // Only the phone's push tokens differ.
        amend: async (member) => member,
        // Whoever pressed again would read that their address is in use.
        arrive: (member) => member && isOpen() && void once(() => enter(member)),
      });
    } catch (error) {
      // The app may end before it learns that the account was made. By its address the next try signs in.
      if (!isRefusal(error)) await setAsyncStorageItem(Constants.USER_EMAIL, email);
      const member = isRefusal(error) && email === known && (await signIn().catch(() => null));
      if (member) return member;
      throw error;
    }
  }

  return {
    isNew,
    isKorean,
    email,
    setEmail,
    password,
    setPassword,
    ticks,
    setTicks,
    /** In Korea nobody registers without having agreed to everything. */
    mayAgree: !isNew || !isKorean || isAgreed(ticks),
    isBusy,
    send: () => void once(send),
    tracker,
  };
}

export type EmailSignIn = ReturnType<typeof useEmailSignIn>;
