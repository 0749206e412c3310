/*
 * Builds the handlers behind the sign-in buttons of a chooser. A provider's handler fetches
 * credentials, sends them to the server and, when a member comes back, stores the token and hands
 * over to `AuthHelper`. E-mail only opens a form, and the phone has its own module. Provider and
 * phone sign-ins share one set of attempts, so the loading state and the limit of one server
 * request at a time span both.
 */
import type { Credentials } from '@/api/routes/signUp';
import type { ServerError } from '@/api/ServerError';
import { Constants } from '@/core/Constants';
import { getPhoneVerification } from '@/core/config/signIn';
import { storeToken } from '@/core/keep';
import { NativeBridge } from '@/core/NativeBridge';
import { showModalDetect } from '@/core/navigation';
import { shouldShowNewRegisterFlowConfig } from '@/core/session/member';
import { session } from '@/core/session/state';
import { RegisterBtn } from '@/core/tracking/ButtonNames';
import { Strings } from '@/i18n/Strings';
import type { User } from '@/models/User';
import { CANCELLED } from '@/platform/outsideSignIn/types';
import { storage } from '@/platform/storage';
import { Alerts } from '@/ui/dialogs/Alerts';
import { AuthHelper } from '../AuthHelper';
import { duskBar } from '../components/dusk';
import { type Chooser, createAttempts, type Done, nothing } from './createAttempts';
import { createPhoneSignIn } from './createPhoneSignIn';
import type { SignInKind } from './SignInKind';

/** The server explains this refusal to the member. */
const EXPLAINED = 2005;

/** Asks the provider who the member is, and puts the answer under the server's keys. */
const providers = {
  Google: async (auth: AuthHelper) => ({ id_token: (await auth.googleSignIn()).idToken }),
  Apple: async (auth: AuthHelper) => ({
    apple_auth_code: (await auth.appleSignIn()).authorizationCode,
  }),
  Line: async (auth: AuthHelper) => {
    const { access_token, id_token } = (await auth.lineSignIn()).accessToken;
    return { line_access_token: access_token, line_id_token: id_token };
  },
  // May come back without an answer; then nothing is sent to the server and no error is shown.
  Kakao: async (auth: AuthHelper) => {
    const answer = await auth.kakaoSignIn();
    return answer && { kakao_access_token: answer.accessToken };
  },
};
type Provider = keyof typeof providers;

/** The ways of signing in that the chooser offers, each with its request and what follows from the answer. */
export function signInMethods(chooser: Chooser) {
  const { navigator, tracker, buttonClickEvent } = chooser;
  const auth = new AuthHelper(navigator);
  const attempts = createAttempts(chooser);
  const { attempt, askServer } = attempts;
  const { loginByPhone, openPhonePage } = createPhoneSignIn(chooser, auth, attempts);

  // Handles its own errors, those of `welcome` included, so the catch in `signInWith` does not
  // report them a second time.
  async function postLoginToServer(credentials: Credentials, kind: Provider) {
    try {
      const member = await askServer(credentials);
      // No member and no error means another request is under way or the service is in
      // maintenance; that is reported, but no alert opens.
      if (member) await welcome(member, kind);
      else buttonClickEvent(RegisterBtn[`registerError_${kind}`]);
    } catch (error) {
      buttonClickEvent(RegisterBtn[`registerError_${kind}`]);
      const { code, answered } = error as ServerError;
      // An alert opens for code 2005 and when no answer came. Any other refusal by the server is
      // only reported.
      if (code === EXPLAINED || !answered) Alerts.failure(error);
    }
  }

  // The token is stored before `authSuccess` runs. The completion events come last, so they are
  // missing when that step fails, although 'SignInSuccess' has been tracked by then.
  async function welcome(member: User, kind: SignInKind) {
    tracker.trackAction('SignInSuccess');
    await storeToken(member.token ?? '');
    await auth.authSuccess(member, kind);
    tracker.trackAction(`${kind}_completed`);
    NativeBridge.logEvent(`${kind}_signIn_login`);
    NativeBridge.reportWithConversionId(Constants.CONVERSION_TRACKING_REGISTER);
  }

  // Returns a handler that takes `done`; `attempt` calls it however the sign-in ends.
  const signInWith =
    (kind: Provider, nativeEvent?: string) =>
    (done = nothing) =>
      attempt(async () => {
        tracker.trackAction(`${kind}SignIn`);
        buttonClickEvent(RegisterBtn[`${kind}_SignIn`]);
        if (nativeEvent) NativeBridge.logEvent(nativeEvent);
        try {
          const credentials = await providers[kind](auth);
          if (credentials) await postLoginToServer(credentials, kind);
        } catch (error) {
          const { message } = error as Error;
          if (message) tracker.trackError(message);
          // A member who backs out gets no alert, though the message is still tracked as an error.
          if (message !== CANCELLED) Alerts.failure(error);
        }
      }, done);

  // Does not look for a stored phone token, unlike `loginByPhone`. Taiwan gets the list of all the
  // ways, Korea a hint before the phone page, and other countries the page at once.
  function phoneSignIn() {
    tracker.trackAction('SignInByPhone');
    buttonClickEvent(RegisterBtn.Phone_SignIn);
    if (getPhoneVerification() !== 'firebase') return;
    if (session.countryCode === 'TW') {
      navigator.push({
        screen: 'views.SignInAllFunctionsView',
        title: Strings.signin,
        passProps: { signInButtonPressed },
        navigatorStyle: duskBar,
      });
    } else if (session.countryCode === 'KR') {
      showModalDetect(navigator, {
        screen: 'views.KoreaPhoneHintView',
        passProps: { login: openPhonePage },
        navigatorStyle: { navBarHidden: true },
      });
    } else {
      openPhonePage();
    }
  }

  async function goSignIn(type: 'register' | 'login', done = nothing) {
    // Nothing is awaited on the server here, so the button is released before the form opens.
    done();
    tracker.trackAction(type === 'register' ? 'Register' : 'SignIn');
    NativeBridge.logEvent(`signIn_select_${type}`);
    // A failed read only leaves the e-mail field without a prefilled address.
    const email = await storage.get(Constants.USER_EMAIL).catch(() => null);
    navigator.push({
      screen: shouldShowNewRegisterFlowConfig() ? 'views.SignInView' : 'views.SignInViewOld',
      title:
        type === 'register' ? Strings.registerView_emailSignup : Strings.registerView_emailLogin,
      passProps: { type, email: email ?? undefined },
      navigatorStyle: duskBar,
    });
  }

  const googleSignIn = signInWith('Google', 'signIn_select_google');
  const appleSignIn = signInWith('Apple', 'signIn_select_apple');
  const lineSignIn = signInWith('Line');
  const kakaoSignIn = signInWith('Kakao');
  const create = (done?: Done) => goSignIn('register', done);
  const login = (done?: Done) => goSignIn('login', done);

  // `Signup` and `Mail` open the same form with a different `type`, while `Phone` tries the stored
  // token first.
  const byKind: { [K in SignInKind]?: (done: Done) => unknown } = {
    Apple: appleSignIn,
    Line: lineSignIn,
    Google: googleSignIn,
    Signup: create,
    Mail: login,
    Phone: loginByPhone,
  };
  // Passed to the list of all the ways. A kind without an entry still has to call `done`, or its
  // caller would wait for an end that never comes.
  function signInButtonPressed(kind: SignInKind, done: Done) {
    const signIn = byKind[kind];
    if (signIn) signIn(done);
    else done();
  }

  return {
    googleSignIn,
    appleSignIn,
    lineSignIn,
    kakaoSignIn,
    phoneSignIn,
    phone: loginByPhone,
    create,
    login,
  };
}
