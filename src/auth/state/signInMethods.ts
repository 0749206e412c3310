import { ApiClient } from '@/api/ApiClient';
import type { Credentials } from '@/api/routes/signUp';
import type { ServerError } from '@/api/ServerError';
import { Constants } from '@/core/Constants';
import { getPhoneVerification } from '@/core/config/signIn';
import { storePhoneToken, storeToken } from '@/core/keep';
import { NativeBridge } from '@/core/NativeBridge';
import { showModalDetect } from '@/core/navigation';
import { shouldShowNewRegisterFlowConfig } from '@/core/session/member';
import { session } from '@/core/session/state';
import { RegisterBtn } from '@/core/tracking/ButtonNames';
import type { ScreenTracker } from '@/core/tracking/ScreenTracker';
import { Strings } from '@/i18n/Strings';
import type { User } from '@/models/User';
import type { Navigator } from '@/platform/navigator/types';
import { CANCELLED } from '@/platform/outsideSignIn/types';
import { secureStorage, storage } from '@/platform/storage';
import { Alerts } from '@/ui/dialogs/Alerts';
import { AuthHelper } from '../AuthHelper';
import { duskBar } from '../components/dusk';
import { pushFields } from './pushFields';
import type { SignInKind } from './SignInKind';

/** What the methods need of the screen that offers them. */
interface Chooser {
  navigator: Navigator;
  tracker: Pick<ScreenTracker, 'trackAction' | 'trackError'>;
  buttonClickEvent: (name: string) => void;
  setLoading: (loading: boolean) => void;
}

type Done = () => void;
const nothing: Done = () => {};

/** The server explains this refusal to the member. */
const EXPLAINED = 2005;

/** Asks the provider who the member is, and puts the answer under the server's keys. */
const providers = {
  Google: async (auth: AuthHelper) => ({ id_token: (await auth.googleSignIn()).idToken }),
  Apple: async (auth: AuthHelper) => {
    const answer = await auth.appleSignIn();
    return answer && { apple_auth_code: answer.authorizationCode };
  },
  Line: async (auth: AuthHelper) => {
    const tokens = (await auth.lineSignIn())?.accessToken;
    return tokens && { line_access_token: tokens.access_token, line_id_token: tokens.id_token };
  },
  Kakao: async (auth: AuthHelper) => {
    const answer = await auth.kakaoSignIn();
    return answer && { kakao_access_token: answer.accessToken };
  },
};
type Provider = keyof typeof providers;

/** The ways of signing in that the chooser offers, each with its request and what follows from the answer. */
export function signInMethods({ navigator, tracker, buttonClickEvent, setLoading }: Chooser) {
  const auth = new AuthHelper(navigator);
  let attempts = 0;
  let isAsking = false;

  /** A member who changes their mind starts a second attempt beside the first. */
  async function attempt(run: () => Promise<unknown>, done: Done) {
    attempts += 1;
    setLoading(true);
    try {
      await run();
    } finally {
      attempts -= 1;
      setLoading(attempts > 0);
      done();
    }
  }

  /** Without a member when another sign-in is under way, or when the service is closed for maintenance. */
  async function askServer(credentials: Credentials): Promise<User | null | undefined> {
    if (isAsking) return undefined;
    isAsking = true;
    try {
      const fields = { avatar_experiment: true, ...(await pushFields()), ...credentials };
      return await ApiClient.sharedInstance().login(fields);
    } finally {
      isAsking = false;
    }
  }

  async function postLoginToServer(credentials: Credentials, kind: Provider) {
    try {
      const member = await askServer(credentials);
      if (member) await welcome(member, kind);
      else buttonClickEvent(RegisterBtn[`registerError_${kind}`]);
    } catch (error) {
      buttonClickEvent(RegisterBtn[`registerError_${kind}`]);
      const { code, answered, message } = error as ServerError;
      if (code === EXPLAINED || !answered) Alerts.alert('', message, Strings.ok);
    }
  }

  async function welcome(member: User, kind: SignInKind) {
    tracker.trackAction('SignInSuccess');
    await storeToken(member.token ?? '');
    await auth.authSuccess(member, kind);
    tracker.trackAction(`${kind}_completed`);
    NativeBridge.logEvent(`${kind}_signIn_login`);
    NativeBridge.reportWithConversionId(Constants.CONVERSION_TRACKING_REGISTER);
  }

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
          if (message !== CANCELLED) Alerts.alert(Strings.somethingWrong, Strings.tryAgainLater);
        }
      }, done);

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
        // With a dead token the page would never open again.
        if (isStored && answered) await secureStorage.remove(Constants.PHONE_TOKEN_KEY);
        Alerts.alert('', message);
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
    done();
    tracker.trackAction(type === 'register' ? 'Register' : 'SignIn');
    NativeBridge.logEvent(`signIn_select_${type}`);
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

  const byKind: { [K in SignInKind]?: (done: Done) => unknown } = {
    Apple: appleSignIn,
    Line: lineSignIn,
    Google: googleSignIn,
    Signup: create,
    Mail: login,
    Phone: loginByPhone,
  };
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
