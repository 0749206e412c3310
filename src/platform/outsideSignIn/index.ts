import { GoogleSignin } from '@react-native-google-signin/google-signin';
import { login as loginWithKakao } from '@react-native-seoul/kakao-login';
import LineLogin, { BotPrompt, Scope } from '@xmartlabs/react-native-line';
import { AppleAuthenticationScope, signInAsync } from 'expo-apple-authentication';
import { isIOS } from '../os';
import { CANCELLED, type OutsideSignIn, type ProviderKeys } from './types';

const cancelled = () => new Error(CANCELLED);

const configureGoogle = ({ GOOGLE_IOS_CLIENT_ID, GOOGLE_WEB_CLIENT_ID }: ProviderKeys) =>
  GoogleSignin.configure(
    isIOS
      ? { iosClientId: GOOGLE_IOS_CLIENT_ID, offlineAccess: false }
      : { webClientId: GOOGLE_WEB_CLIENT_ID, offlineAccess: false },
  );

export const outsideSignIn: OutsideSignIn = {
  async google(keys) {
    await GoogleSignin.hasPlayServices({ showPlayServicesUpdateDialog: true });
    configureGoogle(keys);
    // Otherwise the account of the last time is taken without a question.
    await GoogleSignin.signOut();
    const { data } = await GoogleSignin.signIn();
    if (!data?.idToken) throw cancelled();
    return { idToken: data.idToken };
  },

  async apple() {
    const { FULL_NAME, EMAIL } = AppleAuthenticationScope;
    const { authorizationCode } = await signInAsync({ requestedScopes: [FULL_NAME, EMAIL] });
    if (!authorizationCode) throw cancelled();
    return { authorizationCode };
  },

  async line({ LINE_CHANNEL_ID }) {
    await LineLogin.setup({ channelId: LINE_CHANNEL_ID });
    const { accessToken } = await LineLogin.login({
      scopes: [Scope.Email, Scope.Profile, Scope.OpenId],
      onlyWebLogin: false,
      botPrompt: BotPrompt.Normal,
    });
    return {
      accessToken: {
        access_token: accessToken.accessToken,
        id_token: accessToken.idToken ?? '',
      },
    };
  },

  kakao: () => loginWithKakao(),

  async leaveGoogle(keys) {
    configureGoogle(keys);
    await GoogleSignin.signOut();
  },
};
