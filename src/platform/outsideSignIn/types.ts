/** The app's ids at the providers, named as in the settings. */
export interface ProviderKeys {
  readonly GOOGLE_IOS_CLIENT_ID: string;
  readonly GOOGLE_WEB_CLIENT_ID: string;
  readonly LINE_CHANNEL_ID: string;
  readonly FACEBOOK_APP_ID: string;
  /** In a browser: the address of the providers' stand-ins. */
  readonly CONSENT_PAGES_URL: string;
}

/** The message of the error for a cancelled sign-in. */
export const CANCELLED = 'Cancelled';

/** Signs the member in with a provider. Rejects when the member cancels or the provider fails. */
export interface OutsideSignIn {
  google(keys: ProviderKeys): Promise<{ idToken: string }>;
  apple(keys: ProviderKeys): Promise<{ authorizationCode: string }>;
  line(keys: ProviderKeys): Promise<{ accessToken: { access_token: string; id_token: string } }>;
  kakao(keys: ProviderKeys): Promise<{ accessToken: string }>;
  /** Only proves that the member is a real person; it is no way to sign in. Some builds can't use it. */
  facebook(keys: ProviderKeys): Promise<{ accessToken: string }>;
  canAskFacebook(keys: ProviderKeys): boolean;
  /** Lets the next member choose an account again. */
  leaveGoogle(keys: ProviderKeys): Promise<void>;
}
