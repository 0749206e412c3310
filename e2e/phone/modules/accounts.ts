/*
 * Builds the native modules for sign-in, permissions, place, push and advertising, answering from
 * the state of the simulated phone. The sign-in modules share one path: a window is shown, the
 * member's answer either throws the error that the provider's library would give or leads to a
 * request to the local backend, and its token goes back in that library's own shape. Permissions
 * are read from and asked of the system, so modules that name the same permission agree. A pressed
 * notification is put into the form of the phone's platform by a function that other code can use
 * too.
 */
import type { PhoneName } from '../readNatives';
import type { Permission } from '../System';
import { failure, type Native, type Part } from './Native';

/** The member's answer in the window of a sign-in provider. */
export type SignIn = 'agree' | 'cancel' | 'fail';

/** Sign-in providers, the push service and everything else that needs an account somewhere. */
export function accounts(native: Native): Part {
  // The options are read once, when the part is built, while `hasGoogle` is read anew at each call
  // that depends on it.
  const { system, service } = native;
  const { openedBy = null } = system.options;
  const isIPhone = system.os === 'ios';

  /** Opens the provider's window, and answers with a token that the local backend accepts. */
  const signIn = async (provider: string, cancelled: Error, failed: Error) => {
    // The script's call stays open until somebody answers this window. Both errors come from the
    // caller, because each provider's library has its own codes, and they are thrown before the
    // backend hears anything.
    const answer = (await system.showSheet(`sign in with ${provider}`)) as SignIn;
    if (answer === 'cancel') throw cancelled;
    if (answer === 'fail') throw failed;
    const reply = await fetch(`${service}/signin/${provider}`, {
      method: 'POST',
      headers: { 'content-type': 'application/json' },
      body: JSON.stringify({ name: 'mia@mail.example' }),
    });
    // The backend's token stands in for the provider's own, so the app can hand it back to the
    // same backend.
    return String((await reply.json()).token);
  };

  const google = {
    configure: async () => null,
    playServicesAvailable: async () => {
      // A missing Google service is a rejection with a code here, not an answer of false.
      if (!system.hasGoogle)
        throw failure('PLAY_SERVICES_NOT_AVAILABLE', 'Play services not available');
      return true;
    },
    signOut: async () => null,
    signIn: async () => ({
      idToken: await signIn(
        'google',
        failure(isIPhone ? '-5' : '12501', 'Sign in action cancelled'),
        failure('10', 'DEVELOPER_ERROR'),
      ),
      user: { id: '1', email: 'mia@mail.example', name: 'Mia' },
      scopes: [],
    }),
    // `SIGN_IN_CANCELLED` has to stay equal to the code that `signIn` above throws on the same
    // platform, as a script that compares the two would otherwise take a cancelled sign-in for a
    // failure.
    getConstants: () => ({
      SIGN_IN_CANCELLED: isIPhone ? '-5' : '12501',
      IN_PROGRESS: 'ASYNC_OP_IN_PROGRESS',
      PLAY_SERVICES_NOT_AVAILABLE: 'PLAY_SERVICES_NOT_AVAILABLE',
      SIGN_IN_REQUIRED: '4',
      SCOPES_ALREADY_GRANTED: 'SCOPES_ALREADY_GRANTED',
      BUTTON_SIZE_ICON: 1,
      BUTTON_SIZE_STANDARD: 0,
      BUTTON_SIZE_WIDE: 1,
    }),
  };

  const line = {
    setup: async ({ channelId }: { channelId?: string }) => {
      // A missing id and an empty one are both refused.
      if (!channelId) throw failure('SETUP_FAILED', 'channelId must be a non-empty string');
      return null;
    },
    login: async () => ({
      accessToken: {
        accessToken: await signIn(
          'line',
          failure('LOGIN_CANCELLED', 'Login was cancelled by the user'),
          failure('INTERNAL_ERROR', 'The server could not be reached'),
        ),
        expiresIn: 2592000,
      },
      scope: 'profile',
      userProfile: { displayName: 'Mia', userId: 'U1' },
    }),
  };

  const apple = {
    isAvailableAsync: async () => isIPhone,
    requestAsync: async () => ({
      authorizationCode: await signIn(
        'apple',
        failure('ERR_REQUEST_CANCELED', 'The user canceled the authorization attempt'),
        failure('ERR_REQUEST_FAILED', 'The authorization attempt failed'),
      ),
      identityToken: 'token',
      user: 'mia',
      state: null,
      email: null,
      fullName: { givenName: 'Mia', familyName: null },
      realUserStatus: 1,
    }),
    formatFullName: () => '',
  };

  // `system.look` answers at once, so it is wrapped to give the promise that the modules owe.
  // `system.ask` is passed on as it is, since its answer may have to wait for the member.
  const permission = (name: 'notifications' | 'tracking' | 'location' | 'camera') => ({
    look: async () => system.look(name),
    ask: () => system.ask(name),
  });
  const notifications = permission('notifications');
  const tracking = permission('tracking');
  const location = permission('location');
  const camera = permission('camera');
  // The place is fixed, and just the time is new at each call. Without Google's services it
  // rejects, which `getLastKnownPositionAsync` below turns into null.
  const position = async () => {
    if (!system.hasGoogle)
      throw failure('ERR_CURRENT_LOCATION_IS_UNAVAILABLE', 'Current location is unavailable');
    const coords = { latitude: 25.04, longitude: 121.53, accuracy: 10, altitude: 0 };
    return { coords: { ...coords, heading: 0, speed: 0 }, timestamp: Date.now() };
  };

  /** Android's own names for what members allow. */
  const names: Readonly<Record<string, Permission>> = {
    'android.permission.RECORD_AUDIO': 'microphone',
    'android.permission.CAMERA': 'camera',
    'android.permission.ACCESS_FINE_LOCATION': 'location',
    'android.permission.POST_NOTIFICATIONS': 'notifications',
  };

  return {
    modules: {
      PermissionsAndroid: {
        // The rest is granted without a question.
        checkPermission: async (name: string) => !names[name] || system.look(names[name]).granted,
        requestPermission: async (name: string) => {
          // A name that is not in `names` gives an empty object, so `granted` falls back to true
          // and nobody is asked. For a listed name the system's answer decides: refused with
          // `canAskAgain` true gives 'denied', refused without it 'never_ask_again'.
          const { granted = true, canAskAgain } = names[name] ? await system.ask(names[name]) : {};
          if (granted) return 'granted';
          return canAskAgain ? 'denied' : 'never_ask_again';
        },
      },
      RNGoogleSignin: google,
      LineLogin: line,
      RNKakaoLogins: {
        login: async () => ({
          accessToken: await signIn(
            'kakao',
            failure('RNKakaoLogins', 'user cancelled.'),
            failure('RNKakaoLogins', 'The server could not be reached'),
          ),
          refreshToken: '',
          scopes: [],
        }),
      },
      RNAppsFlyer: {
        initSdkWithPromise: async () => 'ok',
        // This one takes a callback instead of giving a promise, with the error's place first.
        getAppsFlyerUID: (tell: (error: null, id: string) => void) => tell(null, 'phone'),
      },
      RNGoogleMobileAdsModule: { initialize: async () => [] },
      RNGoogleMobileAdsConsentModule: {
        requestInfoUpdate: async () => ({ canRequestAds: true }),
        gatherConsent: async () => ({ status: 'NOT_REQUIRED', canRequestAds: true }),
        getConsentInfo: async () => ({ canRequestAds: true }),
      },
    },
    expoModules: {
      ExpoAppleAuthentication: apple,
      ExpoNotificationPermissionsModule: {
        getPermissionsAsync: notifications.look,
        requestPermissionsAsync: notifications.ask,
      },
      ExpoPushTokenManager: {
        // Registration needs Google's services, so a phone without them gets no token but a
        // rejection.
        getDevicePushTokenAsync: async () => {
          if (!system.hasGoogle)
            throw failure('E_REGISTRATION_FAILED', 'MISSING_INSTANCEID_SERVICE');
          return 'push-token';
        },
        unregisterForNotificationsAsync: async () => system.did('end notifications'),
      },
      ExpoNotificationsEmitter: {
        // Gives null when no notification opened the app. Otherwise the response is built at each
        // call, so its date is the time of asking.
        getLastNotificationResponse: () => openedBy && pressed(openedBy, system.os),
      },
      ExpoTrackingTransparency: {
        getPermissionsAsync: tracking.look,
        requestPermissionsAsync: tracking.ask,
        getAdvertisingId: () => '',
      },
      ExpoLocation: {
        getForegroundPermissionsAsync: location.look,
        requestForegroundPermissionsAsync: location.ask,
        hasServicesEnabledAsync: async () => true,
        getProviderStatusAsync: async () => ({ locationServicesEnabled: true }),
        getCurrentPositionAsync: position,
        getLastKnownPositionAsync: () => position().catch(() => null),
        reverseGeocodeAsync: async () => [
          { city: 'Taipei', country: 'Taiwan', isoCountryCode: 'TW' },
        ],
      },
      ExponentImagePicker: {
        getCameraPermissionsAsync: camera.look,
        requestCameraPermissionsAsync: camera.ask,
      },
    },
  };
}

/** A pressed notification, as each phone's library tells it. */
export function pressed(data: Readonly<Record<string, string>>, os: PhoneName) {
  // With data such as { room: '7' }, an iPhone has room beside `aps` in the trigger's payload and
  // null as the content's data. Android has it in the content's data, and its trigger has no
  // payload. Code that reads one place alone finds nothing on the other platform.
  const request =
    os === 'ios'
      ? {
          trigger: { type: 'push', payload: { aps: { alert: '' }, ...data } },
          content: { data: null },
        }
      : { trigger: { type: 'push', channelId: null }, content: { data } };
  // The identifier is the present time in milliseconds as text, so two presses within the same
  // millisecond share it.
  return {
    actionIdentifier: 'expo.modules.notifications.actions.DEFAULT',
    notification: { date: Date.now(), request: { identifier: `${Date.now()}`, ...request } },
  };
}
