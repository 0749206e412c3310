/*
 * Builds the native modules that an app needs to start and run: constants about the device,
 * storage, secrets, dialogs, sharing, links and error reports. Most functions read the shared
 * system when they are called, so a change there shows at the next question, while the constants
 * at the top are worked out once. Writes to storage go through one helper that refuses them on a
 * full phone, then changes and saves. Dialogs are handed to the system with a function for each
 * button, and pressing one sends the answer back through the script's callback.
 */
import { randomUUID, webcrypto } from 'node:crypto';
import { basename } from 'node:path';
import { failure, type Native, type Part } from './Native';

/**
 * In points, not pixels; `SCALE` is the number of pixels to a point.
 */
const SIZE = { width: 390, height: 844 };
const SCALE = 3;

const version = { major: 0, minor: 86, patch: 0, prerelease: null };

interface Report {
  readonly message: string;
  readonly stack: readonly { methodName: string; lineNumber: number; column: number }[];
  readonly isFatal?: boolean;
}

/** The parts of a phone that every app uses: its description, storage, dialogs and short messages. */
export function everyday(native: Native, manifest: string): Part {
  const { system } = native;
  const isIPhone = system.os === 'ios';

  // Each phone has its own.
  const id = basename(system.options.folder);

  // Android gives physical pixels: 390 × 3 = 1170 wide and 844 × 3 = 2532 high, at 160 × 3 = 480
  // dots an inch. An iPhone gives the points as they are. React Native divides Android's numbers
  // by the scale, so the script sees 390 × 844 on both.
  const frame = isIPhone
    ? { ...SIZE, scale: SCALE, fontScale: 1 }
    : {
        width: SIZE.width * SCALE,
        height: SIZE.height * SCALE,
        scale: SCALE,
        fontScale: 1,
        densityDpi: 160 * SCALE,
      };
  // The names differ as well: React Native works out `window` and `screen` itself when it gets the
  // physical sizes.
  const Dimensions = isIPhone
    ? { window: frame, screen: frame }
    : { windowPhysicalPixels: frame, screenPhysicalPixels: frame };

  // The check comes before the change, so a refused write leaves the stored values as they were.
  // Being async, it turns the throw into a rejection, which suits both its callers with promises
  // and `answer`.
  const keep = async (change: () => void) => {
    if (system.isFull) throw new Error('database or disk is full (code 13 SQLITE_FULL)');
    change();
    system.save();
  };
  type Done = (error: unknown, value?: unknown) => void;
  // Turns `keep` into the callback form of the storage module. Success gives null as the error; a
  // failure gives a list with one error on an iPhone and the bare error on Android.
  const answer = (done: Done, change: () => void) =>
    void keep(change).then(
      () => done(null),
      ({ message }) => done(isIPhone ? [{ message }] : { message }),
    );
  // Both are the system's own objects, held from here on. They have to be changed in place, as the
  // functions below do; putting a new object into the system would leave this part with the old
  // one.
  const { storage, secrets } = system;

  const dialogs = {
    showAlert: (
      config: Record<string, string | string[] | undefined>,
      _failed: unknown,
      act: (action: string, button?: number) => void,
    ) => {
      // Out of view, React Native drops it.
      if (system.state !== 'active') return;
      // A new alert takes the place of those still open. `splice(0)` empties the list before the
      // first `dismiss` runs, so a dialog that a callback opens is not swept away with them.
      // Dialogs without a `dismiss` just go.
      for (const { dismiss } of system.dialogs.splice(0)) dismiss?.();
      // A button without a text gives an empty list, so spreading it below adds nothing.
      const button = (name: string, press: () => void) =>
        typeof config[name] === 'string' ? [{ text: String(config[name]), press }] : [];
      system.dialog({
        words: [config.title, config.message].map(String),
        buttons: [
          ...button('buttonNeutral', () => act('buttonClicked', -3)),
          ...button('buttonNegative', () => act('buttonClicked', -2)),
          ...button('buttonPositive', () => act('buttonClicked', -1)),
          ...[config.items ?? []].flat().map((text, index) => ({
            text,
            // Items count up from 0 and the three named buttons have -1 to -3, so the script can
            // tell them apart by the number alone.
            press: () => act('buttonClicked', index),
          })),
        ],
        dismiss: () => act('dismissed'),
      });
    },
    getConstants: () => ({
      buttonClicked: 'buttonClicked',
      dismissed: 'dismissed',
      buttonPositive: -1,
      buttonNegative: -2,
      buttonNeutral: -3,
    }),
  };
  // Each entry of `buttons` maps an id to its text: [{ 0: 'No' }, { 1: 'Yes' }] gives two buttons,
  // and pressing the second calls act('1', ''). The empty text is what a prompt's input would
  // fill.
  const alertWithArgs = (
    { title, message, buttons }: Record<string, unknown>,
    act: (id: string, text: string) => void,
  ) =>
    system.dialog({
      words: [title, message].map(String),
      buttons: (buttons as Record<string, string>[]).flatMap((button) =>
        Object.entries(button).map(([id, text]) => ({ text, press: () => act(id, '') })),
      ),
    });

  // Makes a function that hands a fixed value to a callback. The value is taken when the part is
  // built, not when the script asks.
  const look = (is: boolean) => (tell: (value: boolean) => void) => tell(is);
  const address = async () => system.options.openedWith ?? null;
  const links = {
    getInitialURL: address,
    // Every link counts as one that some app can open.
    canOpenURL: async () => true,
    // Nothing is opened; the system just notes the link.
    openURL: async (link: string) => {
      system.did('open', link);
      return true;
    },
    openSettings: async () => system.did('open', 'settings'),
  };

  return {
    modules: {
      PlatformConstants: {
        getConstants: () => ({
          isTesting: false,
          reactNativeVersion: version,
          uiMode: 'normal',
          ...(isIPhone
            ? { osVersion: '18.1', systemName: 'iOS', interfaceIdiom: 'phone' }
            : { Version: 35, Release: '15', Model: 'Pixel 9', Brand: 'google' }),
        }),
      },
      DeviceInfo: { getConstants: () => ({ Dimensions, isEdgeToEdge: true }) },
      SourceCode: { getConstants: () => ({ scriptURL: 'file:///bundle.js' }) },
      I18nManager: {
        // The language's hyphen becomes an underscore here: 'zh-TW' is told as 'zh_TW'.
        getConstants: () => ({
          isRTL: system.isRightToLeft,
          doLeftAndRightSwapInRTL: true,
          localeIdentifier: system.language.replace('-', '_'),
        }),
      },
      StatusBarManager: { getConstants: () => ({ HEIGHT: 24, DEFAULT_BACKGROUND_COLOR: 0 }) },
      AppState: {
        getConstants: () => ({ initialAppState: system.state }),
        // The state comes wrapped in an object, unlike the bare text in `initialAppState`.
        getCurrentAppState: (tell: (state: object) => void) => tell({ app_state: system.state }),
      },
      ExceptionsManager: {
        reportException: ({ message, stack, isFatal }: Report) => {
          // Each place becomes a line of its own under the message. Twelve at most are kept, so a
          // deep stack does not bury the message.
          const places = stack.map(
            ({ methodName, lineNumber, column }) => `\n    ${methodName} ${lineNumber}:${column}`,
          );
          system.failed(message + places.slice(0, 12).join(''), Boolean(isFatal));
        },
        reportFatalException: (message: string) => system.failed(message, true),
        reportSoftException: (message: string) => system.failed(message, false),
      },
      AccessibilityInfo: {
        isReduceMotionEnabled: look(false),
        isTouchExplorationEnabled: look(system.isReaderOn),
        isAccessibilityServiceEnabled: look(system.isReaderOn),
        isInvertColorsEnabled: look(false),
        isGrayscaleEnabled: look(false),
        isHighTextContrastEnabled: look(false),
        getRecommendedTimeoutMillis: (time: number, tell: (time: number) => void) => tell(time),
        announceForAccessibility: (words: string) => system.did('say', words),
      },
      AccessibilityManager: {
        getCurrentReduceMotionState: look(false),
        getCurrentVoiceOverState: look(system.isReaderOn),
        getCurrentPrefersCrossFadeTransitionsState: look(false),
        announceForAccessibility: (words: string) => system.did('say', words),
        announceForAccessibilityWithOptions: (words: string) => system.did('say', words),
      },
      ToastAndroid: {
        getConstants: () => ({ SHORT: 0, LONG: 1, TOP: 49, BOTTOM: 81, CENTER: 17 }),
        show: (words: string) => system.did('toast', words),
      },
      Vibration: { vibrate: () => system.did('vibrate') },
      DialogManagerAndroid: dialogs,
      AlertManager: { alertWithArgs },
      ActionSheetManager: {
        showActionSheetWithOptions: (
          { title, options }: { title?: string; options: readonly string[] },
          act: (index: number) => void,
        ) =>
          system.dialog({
            words: [String(title ?? '')],
            buttons: options.map((text, index) => ({ text, press: () => act(index) })),
          }),
        // Calls back with success once the sheet has its answer, whatever that is.
        showShareActionSheetWithOptions: (
          content: unknown,
          _failed: unknown,
          done: (isShared: boolean, app: string) => void,
        ) => void system.showSheet('share', content).then(() => done(true, 'app')),
      },
      ShareModule: {
        share: (content: unknown) =>
          system.showSheet('share', content).then(() => ({ action: 'sharedAction' })),
      },
      IntentAndroid: links,
      LinkingManager: links,
      RNCAsyncStorage: {
        // Answers at once, in the order of the keys, with null for a key that is not stored.
        // Reading works on a full phone too.
        multiGet: (keys: readonly string[], done: Done) =>
          done(
            null,
            keys.map((key) => [key, storage[key] ?? null]),
          ),
        // A pair whose key is already stored replaces the old value, and within one call the last
        // pair of a key wins.
        multiSet: (entries: readonly [string, string][], done: Done) =>
          answer(done, () => Object.assign(storage, Object.fromEntries(entries))),
        multiRemove: (keys: readonly string[], done: Done) =>
          answer(done, () => {
            for (const key of keys) delete storage[key];
          }),
        getAllKeys: (done: Done) => done(null, Object.keys(storage)),
        // The keys are deleted one by one, because `storage` must stay the same object. On a full
        // phone this is refused as well, like any other change.
        clear: (done: Done) =>
          answer(done, () => {
            for (const key of Object.keys(storage)) delete storage[key];
          }),
      },
      RNCDatePicker: {
        open: async () => {
          // Waits for the day that is picked in the system's window; no day means that it was
          // closed.
          const day = (await system.show('date')) as number | undefined;
          return day
            ? { action: 'dateSetAction', timestamp: day, utcOffset: 0 }
            : { action: 'dismissedAction' };
        },
        dismiss: async () => true,
      },
      NativeAnimatedModule: {
        // Nothing moves. The end is reported after the time that the frames would take at 60 a
        // second: 30 frames give 500 ms. Without frames it still comes in a later turn, never
        // within the call itself.
        startAnimatingNode: (
          _movement: number,
          _node: number,
          { frames = [], iterations = 1 }: { frames?: readonly number[]; iterations?: number },
          ended: (result: object) => void,
        ) => {
          // Endless animations never report an end.
          if (iterations !== -1)
            setTimeout(() => ended({ finished: true }), (frames.length * 1000) / 60);
        },
      },
      NativeMicrotasksCxx: { queueMicrotask: (task: () => void) => queueMicrotask(task) },
      NativeIdleCallbacksCxx: {
        // The handle is given back first, and the task runs in a later turn with 10 ms said to be
        // left each time it asks.
        requestIdleCallback: (run: (time: object) => void) => {
          const handle = {};
          setTimeout(() => run({ didTimeout: false, timeRemaining: () => 10 }), 1);
          return handle;
        },
      },
    },
    expoModules: {
      // Modules of Expo's first kind; none is left.
      NativeModulesProxy: { modulesConstants: {}, exportedMethods: {} },
      Visibility: { isVisible: () => system.isVisible },
      Clock: { now: () => performance.now() },
      ExponentConstants: {
        manifest,
        executionEnvironment: 'bare',
        statusBarHeight: 24,
        debugMode: false,
        deviceName: 'Phone',
        systemFonts: [],
        platform: { [system.os]: {} },
        getWebViewUserAgentAsync: async () => 'Phone',
      },
      ExpoSecureStore: {
        getValueWithKeyAsync: async (key: string) => secrets[key] ?? null,
        getValueWithKeySync: (key: string) => secrets[key] ?? null,
        // The value comes before the key here, the other way round than in most stores.
        setValueWithKeyAsync: (value: string, key: string) =>
          keep(() => {
            secrets[key] = value;
          }),
        // Cannot use `keep`, whose refusal would come as a promise. So it makes the same check
        // itself, also before the change, and throws at once with the store's own code.
        setValueWithKeySync: (value: string, key: string) => {
          if (system.isFull) throw failure('ERR_SECURESTORE', 'Could not write the value');
          secrets[key] = value;
          system.save();
        },
        deleteValueWithKeyAsync: (key: string) =>
          keep(() => {
            delete secrets[key];
          }),
      },
      ExpoLocalization: {
        getLocales: () => {
          // 'zh-TW' gives 'zh' and 'TW'; a language alone, such as 'en', gets the region 'US'.
          const [languageCode, regionCode = 'US'] = system.language.split('-');
          return [
            {
              languageTag: system.language,
              languageCode,
              regionCode,
              languageRegionCode: regionCode,
              languageScriptCode: null,
              textDirection: system.isRightToLeft ? 'rtl' : 'ltr',
              currencyCode: 'USD',
              currencySymbol: '$',
              measurementSystem: 'us',
              decimalSeparator: '.',
              digitGroupingSeparator: ',',
              temperatureUnit: 'celsius',
            },
          ];
        },
        getCalendars: () => [
          { calendar: 'gregory', timeZone: 'UTC', uses24hourClock: false, firstWeekday: 1 },
        ],
      },
      ExpoDevice: {
        isDevice: true,
        deviceType: 1,
        ...(isIPhone
          ? { brand: 'Apple', modelName: 'iPhone 15', modelId: 'iPhone15,4', osVersion: '18.1' }
          : { brand: 'google', modelName: 'Pixel 9', osVersion: '15', platformApiLevel: 35 }),
      },
      ExpoApplication: {
        applicationId: 'app.orlem',
        applicationName: 'Orlem',
        nativeApplicationVersion: '1.0.0',
        nativeBuildVersion: '1',
        androidId: id,
        getAndroidId: () => id,
        getInstallReferrerAsync: async () => '',
      },
      ExpoFontLoader: { getLoadedFonts: () => ['orlem_icon', 'Manrope'] },
      ExpoAsset: { downloadAsync: async (uri: string) => uri },
      ExpoCrypto: {
        // Fills the script's own array in place and gives nothing back, whereas the next one makes
        // a new array of the asked length.
        getRandomValues: (bytes: Uint8Array<ArrayBuffer>) => void webcrypto.getRandomValues(bytes),
        getRandomBytes: (length: number) => webcrypto.getRandomValues(new Uint8Array(length)),
        randomUUID,
      },
    },
  };
}
