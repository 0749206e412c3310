import type { ServerError } from '@/api/ServerError';
import { Constants } from '@/core/Constants';
import { getPhoneVerification } from '@/core/config/signIn';
import { storePhoneToken, storeToken } from '@/core/keep';
import { NativeBridge } from '@/core/NativeBridge';
import { RegisterBtn } from '@/core/tracking/ButtonNames';
import { Strings } from '@/i18n/Strings';
import { secureStorage } from '@/platform/storage';
import { Alerts } from '@/ui/dialogs/Alerts';
import type { AuthHelper } from '../AuthHelper';
import { type Attempts, type Chooser, nothing } from './createAttempts';

/** Signing in with a phone number, which a hosted page verifies. */
export function createPhoneSignIn(
  { navigator, tracker, buttonClickEvent }: Chooser,
  auth: AuthHelper,
  { attempt, askServer }: Attempts,
) {
  /** Takes the token of the hosted page, or the one that the last phone sign-in left. Answers whether it was taken. */
  async function firebasePhoneLogin(token: string, isStored = false, done = nothing) {
    let isSignedIn = false;
    await attempt(async () => {
      try {
        const member = await askServer(
          isStored
            ? { phone_login_token: token }
            : { firebase_id_token: token, enable_phone_register: true },
        );
        if (!member) return buttonClickEvent(RegisterBtn.registerError_Phone);
        isSignedIn = true;
        tracker.trackAction('VerifySuccess');
        if (member.phoneLoginToken) await storePhoneToken(member.phoneLoginToken);
        await storeToken(member.token ?? '');
        await auth.authSuccess(member, 'Phone');
        NativeBridge.logEvent('signIn_login_via_phone');
      } catch (error) {
        const { answered, message } = error as ServerError;
        buttonClickEvent(RegisterBtn.registerError_Phone);
        tracker.trackError(message);
        // A refused token would keep the page closed for ever.
        if (isStored && answered) await secureStorage.remove(Constants.PHONE_TOKEN_KEY);
        Alerts.failure(error);
      }
    }, done);
    return isSignedIn;
  }

  function openPhonePage() {
    // The page stays until the next screen has come, so that the chooser does not flash up between them.
    const login = async (idToken: string) => {
      if (!(await firebasePhoneLogin(idToken))) navigator.pop();
    };
    navigator.push({
      screen: 'views.FirebasePhoneView',
      title: Strings.registerView_phoneLogin,
      passProps: { login },
    });
  }

  async function loginByPhone(done = nothing) {
    tracker.trackAction('SignInByPhone');
    if (getPhoneVerification() !== 'firebase') return done();
    const token = await secureStorage.get(Constants.PHONE_TOKEN_KEY).catch(() => null);
    if (token) return void firebasePhoneLogin(token, true, done);
    openPhonePage();
    done();
  }

  return { loginByPhone, openPhonePage };
}
