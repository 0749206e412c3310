/** How the providers know this app; the names are those of the settings. */
export interface ProviderKeys {
  readonly GOOGLE_IOS_CLIENT_ID: string;
  readonly GOOGLE_WEB_CLIENT_ID: string;
  readonly LINE_CHANNEL_ID: string;
  readonly FACEBOOK_APP_ID: string;
  /** In a browser: where the pages lie that play the providers. */
  readonly CONSENT_PAGES_URL: string;
}

/** What an error says of a member who has turned back. */
export const CANCELLED = 'Cancelled';

/** Each asks its provider who the member is. It rejects when the member turns back or the provider fails. */
export interface OutsideSignIn {
  google(keys: ProviderKeys): Promise<{ idToken: string }>;
  apple(keys: ProviderKeys): Promise<{ authorizationCode: string }>;
  line(keys: ProviderKeys): Promise<{ accessToken: { access_token: string; id_token: string } }>;
  kakao(keys: ProviderKeys): Promise<{ accessToken: string }>;
  /** Only shows that the member is a real person; nobody signs in with it. Some builds can't ask there. */
  facebook(keys: ProviderKeys): Promise<{ accessToken: string }>;
  canAskFacebook(keys: ProviderKeys): boolean;
  /** So that the next member is asked for an account again. */
  leaveGoogle(keys: ProviderKeys): Promise<void>;
}
