/*
 * Holds the state of binding a number and the requests that move it along. enterPhone checks the
 * number and has a code sent through sendCode, and enterCode sends number and code back as proof.
 * Both requests pass through request, which allows one at a time and turns failures into a notice.
 * A success marks the user as bound and shows a hint; when its time is over, onBound runs.
 */
import { useRef, useState } from 'react';
import { ApiClient } from '@/api/ApiClient';
import { ServerError } from '@/api/ServerError';
import { reasonOf } from '@/core/reasonOf';
import { sendOnce } from '@/core/sendOnce';
import { changeUser } from '@/core/session/member';
import { useCountdowns } from '@/core/useCountdowns';
import { useInterval } from '@/core/useInterval';
import { useOneAtATime } from '@/core/useOneAtATime';
import { Strings } from '@/i18n/Strings';
import type { Navigator } from '@/platform/navigator/types';
import { showNotice } from '@/ui/dialogs/showNotice';
import { emptyBoxes } from './codeBoxes';

export const PhoneViewStep = { ENTER_PHONE: 0, ENTER_CODE: 1 } as const;
type PhoneViewStep = (typeof PhoneViewStep)[keyof typeof PhoneViewStep];

/**
 * Ten minutes, during which the screen keeps resending disabled.
 */
const CODE_SECONDS = 600;
const HINT_MS = 2000;
const NOTICE_SECONDS = 5;

/**
 * Ten digits in all, such as 0912345678, which sentForm shortens to 912345678. Text that fails
 * here never reaches sentForm by way of enterPhone.
 */
const MOBILE_NUMBER = /^09\d{8}$/;
const CODE = /^\d{6}$/;

/** The service expects the number without its leading zero. */
const sentForm = (phone: string) => phone.slice(1);

/** Binds a mobile number of Taiwan to the account, with a code that the service sends to it. */
export function usePhoneBinding(navigator: Navigator, onBound: () => void) {
  const [step, setStep] = useState<PhoneViewStep>(PhoneViewStep.ENTER_PHONE);
  const [phone, setPhone] = useState('');
  const [code, setCode] = useState(emptyBoxes);
  const [isBound, setBound] = useState(false);
  const { once } = useOneAtATime();
  /** The number whose countdown runs. */
  const calledNumber = useRef('');
  const { countdowns, countdownState, stopCountdownState } = useCountdowns<'code'>();
  const secondsLeft = Number(countdowns.code ?? 0);
  // Clearing isBound takes the delay away from the interval below, so onBound runs once per
  // binding and not every two seconds.
  function goOn() {
    setBound(false);
    onBound();
  }
  useInterval(goOn, isBound ? HINT_MS : undefined);

  const complain = (message: string) => showNotice(navigator, 'dangerous', message, NOTICE_SECONDS);

  /** True when the service says that it has done what was asked. */
  async function request(send: () => Promise<{ success?: boolean }>): Promise<boolean> {
    try {
      const reply = await once(send);
      // Thrown here so that a refusal takes the same path as a failed request and ends in one
      // notice. An absent reply gives false without any notice.
      if (reply && !reply.success) throw new ServerError({ message: Strings.verifyFailed });
      return Boolean(reply);
    } catch (error) {
      complain(reasonOf(error));
      return false;
    }
  }

  async function sendCode() {
    const { generateOtp } = ApiClient.sharedInstance();
    if (!(await request(() => generateOtp({ phone: sentForm(phone) })))) return false;
    // Reached after a success only, so a failed resend leaves the typed code and the countdown as
    // they were.
    calledNumber.current = phone;
    setCode(emptyBoxes);
    stopCountdownState('code');
    countdownState('code', CODE_SECONDS, 1000, Math.ceil);
    return true;
  }

  async function enterPhone() {
    if (!MOBILE_NUMBER.test(phone)) return complain(Strings.olPhoneView_phoneVerify_error);
    // Going back and on again with the same number opens the code step without a second message,
    // for instance with 400 seconds left. A changed number, or a countdown at 0, sends a new code.
    const isSent = secondsLeft > 0 && calledNumber.current === phone;
    if (isSent || (await sendCode())) setStep(PhoneViewStep.ENTER_CODE);
  }

  async function enterCode() {
    const otp_code = code.join('');
    // Six filled boxes are not enough, since typeInto accepts any character and not just digits.
    if (!CODE.test(otp_code)) return complain(Strings.olPhoneView_otpVerify_error);
    const { otpBindingNumbers } = ApiClient.sharedInstance();
    const proof = { phone: sentForm(phone), otp_code };
    // Called below when the reply is a success, and also handed to sendOnce for an outcome that
    // becomes known later.
    function arrive() {
      changeUser({ phoneBinding: true, smsPhoneVerified: true });
      setBound(true);
    }
    if (await request(() => sendOnce(otpBindingNumbers, [proof], { arrive }))) arrive();
  }

  return {
    step,
    phone,
    setPhone,
    code,
    setCode,
    secondsLeft,
    isBound,
    sendCode,
    enterPhone,
    enterCode,
    backToPhone: () => setStep(PhoneViewStep.ENTER_PHONE),
  };
}
