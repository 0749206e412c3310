/*
 * Signs the member in with outside services and hands back the tokens or code each one issues.
 * Google, Apple, LINE and Facebook report a member who turns back as an error with the message
 * `CANCELLED`, whether their library rejects, returns no data or sets a flag. Google and LINE must
 * be configured with the build's keys before they are asked, and Facebook's library is loaded and
 * initialized only when needed.
 */
import { GoogleSignin } from '@react-native-google-signin/google-signin';
import { login as loginWithKakao } from '@react-native-seoul/kakao-login';
import LineLogin, { BotPrompt, Scope } from '@xmartlabs/react-native-line';
import { AppleAuthenticationScope, signInAsync } from 'expo-apple-authentication';
import { lightBoxGone } from '../navigator/lightBoxGone';
import { isIOS } from '../os';
import { CANCELLED, type OutsideSignIn, type ProviderKeys } from './types';

const cancelled = () => new Error(CANCELLED);

/** The errors for a cancelled sign-in: Apple's, LINE's on Android, and LINE's on an iPhone. */
const turnedBack = ['ERR_REQUEST_CANCELED', 'LOGIN_CANCELLED', 'CANCEL', '3003'];

/**
 * Turns a rejection whose `code` is listed in `turnedBack` into the common error; other errors
 * pass through unchanged, so real failures stay distinguishable.
 */
async function orCancelled<Answer>(answer: Promise<Answer>): Promise<Answer> {
  try {
    return await answer;
  } catch (error) {
    throw turnedBack.includes((error as { code: string }).code) ? cancelled() : error;
  }
}

/**
 * Must run before `signOut` and `signIn`. It checks only the key that this phone's system uses, so
 * an iPhone build without the web key still passes.
 */
function configureGoogle({ GOOGLE_IOS_CLIENT_ID, GOOGLE_WEB_CLIENT_ID }: ProviderKeys) {
  // Without it Google's library crashes on iPhones.
  if (!(isIOS ? GOOGLE_IOS_CLIENT_ID : GOOGLE_WEB_CLIENT_ID))
    throw new Error('This build is not known to Google');
  GoogleSignin.configure(
    isIOS
      ? { iosClientId: GOOGLE_IOS_CLIENT_ID, offlineAccess: false }
      : { webClientId: GOOGLE_WEB_CLIENT_ID, offlineAccess: false },
  );
}

export const outsideSignIn: OutsideSignIn = {
  async google(keys) {
    // Comes first so that an Android phone without usable Play services fails here, with an offer
    // to update them, before anything is configured.
    await GoogleSignin.hasPlayServices({ showPlayServicesUpdateDialog: true });
    configureGoogle(keys);
    // Otherwise the last account is used without asking.
    await GoogleSignin.signOut();
    const { data } = await GoogleSignin.signIn();
    // A cancelled sign-in can resolve without data instead of rejecting, so `orCancelled` would
    // not notice it. An answer without a token is treated the same way.
    if (!data?.idToken) throw cancelled();
    return { idToken: data.idToken };
  },

  async apple() {
    const { FULL_NAME, EMAIL } = AppleAuthenticationScope;
    const request = signInAsync({ requestedScopes: [FULL_NAME, EMAIL] });
    const { authorizationCode } = await orCancelled(request);
    // The code may be null even after success, and without it there is nothing to return.
    if (!authorizationCode) throw cancelled();
    return { authorizationCode };
  },

  async line({ LINE_CHANNEL_ID }) {
    await LineLogin.setup({ channelId: LINE_CHANNEL_ID });
    const request = LineLogin.login({
      scopes: [Scope.Email, Scope.Profile, Scope.OpenId],
      onlyWebLogin: false,
      botPrompt: BotPrompt.Normal,
    });
    // Only the login is wrapped; an error from `setup` above reaches the caller as it is.
    const { accessToken } = await orCancelled(request);
    return {
      accessToken: {
        access_token: accessToken.accessToken,
        id_token: accessToken.idToken ?? '',
      },
    };
  },

  kakao: () => loginWithKakao(),

  async facebook() {
    // On an iPhone the login sheet would attach to a lightbox that is still closing and vanish
    // with it. Elsewhere this resolves at once.
    await lightBoxGone();
    const { AccessToken, LoginManager, Settings } = await import('react-native-fbsdk-next');
    Settings.initializeSDK();
    const { isCancelled } = await LoginManager.logInWithPermissions(['public_profile', 'email']);
    if (isCancelled) throw cancelled();
    const token = await AccessToken.getCurrentAccessToken();
    // Turning back was handled above, so a missing token is a real failure here and not a
    // cancellation.
    if (!token) throw new Error('Facebook has given no token');
    return { accessToken: token.accessToken };
  },

  canAskFacebook: ({ FACEBOOK_APP_ID }) => Boolean(FACEBOOK_APP_ID),

  async leaveGoogle(keys) {
    // This would fail on phones without Google's services.
    if (!GoogleSignin.hasPreviousSignIn()) return;
    // Signing out may be the first use of Google's library since the app started, so it needs the
    // keys here too.
    configureGoogle(keys);
    await GoogleSignin.signOut();
  },
};
