/*
 * Opens ready-made dialogs, each a picture, a title, a message and buttons, through one shared
 * `open`. Most permission dialogs take their buttons from `laterOrSettings`, which tracks the
 * choice and can lead to a settings page. The location dialog can offer a map button instead, and
 * the fast match dialog reports to EventTracker when it opens and when a button is pressed.
 */
import { EventTracker } from '@/core/tracking/EventTracker';
import type { ScreenTracker } from '@/core/tracking/ScreenTracker';
import { MatchAutoPrompt } from '@/core/tracking/TrackingEvents';
import type { MessageKey } from '@/i18n/languages';
import { Strings } from '@/i18n/Strings';
import type { Navigator } from '@/platform/navigator/types';
import { isIOS } from '@/platform/os';
import { ImageAssets, type PictureName } from '../images';
import type { DialogAction } from './DialogAction';
import { DialogBuilder } from './DialogBuilder';
import { openPermissionPage } from './openPermissionPage';

/**
 * Asks for no more than the one method used here, so a caller can pass any object that has it.
 */
type Tracker = Pick<ScreenTracker, 'trackAction'>;

const APP_PAGE = 'app-settings://Orlem';

/**
 * Takes message keys instead of texts, so the words are looked up in `Strings` when a dialog opens
 * and not when the module loads.
 */
const open = (
  navigator: Navigator,
  headerIcon: PictureName,
  title: MessageKey,
  message: MessageKey,
  actions: readonly DialogAction[],
) =>
  new DialogBuilder(navigator, {
    headerIcon: ImageAssets[headerIcon],
    title: Strings[title],
    message: Strings[message],
    actions,
  }).show();

/** The buttons "Later" and "Settings". */
const laterOrSettings = (address: string, name?: string, tracker?: Tracker): DialogAction[] => [
  { text: Strings.later, onPress: () => tracker?.trackAction(`${name}Later`) },
  {
    text: Strings.permissionSetting,
    onPress() {
      // The name is a prefix: "MicDialog" gives "MicDialogGoSetting" here and "MicDialogLater" for
      // the other button. Without a tracker the optional call skips its argument too, so a missing
      // name is never put into a string.
      tracker?.trackAction(`${name}GoSetting`);
      openPermissionPage(address);
    },
  },
];

/** Ready-made dialogs about permissions and the fast match queue. */
export const PresetDialogs = {
  fastMatchDialog(
    navigator: Navigator,
    _tracker?: Tracker,
    speedUp?: () => void,
    keepWaiting?: () => void,
  ) {
    // Counts the showing before the dialog is built. Each button later adds its own event, after
    // the caller's callback has run, so a callback that throws leaves no event.
    EventTracker.trackEvent(MatchAutoPrompt.Show);
    return open(navigator, 'img_dialog_speedup', 'startSpeedupMatch', 'startSpeedupHint', [
      {
        text: Strings.keepWaiting,
        onPress() {
          keepWaiting?.();
          EventTracker.trackEvent(MatchAutoPrompt.Dismiss);
        },
      },
      {
        text: Strings.speedUpNow,
        onPress() {
          speedUp?.();
          EventTracker.trackEvent(MatchAutoPrompt.Start);
        },
      },
    ]);
  },

  notificationDialog: (navigator: Navigator, tracker?: Tracker) =>
    open(
      navigator,
      'img_dialog_notification',
      'notifyDialogTitle',
      'notifyDialogDesc',
      laterOrSettings('app-settings://notification/myapp', 'NotificationDialog', tracker),
    ),

  /** `suggest` and `manually` open the map, `changeLocation` the settings. */
  locationDialog(navigator: Navigator, tracker?: Tracker, mode = '', chooseLocation?: () => void) {
    const choose = {
      text: Strings.locationDialogButton,
      onPress() {
        tracker?.trackAction('LocationDialogOpenLocationView');
        chooseLocation?.();
      },
    };
    // Decides both the message and the buttons: this mode gets `locationDialogDesc2` with "Later"
    // and "Settings", the others get the single map button.
    const isRefused = mode === 'changeLocation';
    // "suggest" gives `locationDialogDesc1`. Any other mode, the default '' included, gives
    // `locationDialogDesc3`. The result is not used for `changeLocation`.
    const message = mode === 'suggest' ? 'locationDialogDesc1' : 'locationDialogDesc3';
    return open(
      navigator,
      'img_dialog_location',
      'locationDialogTitle',
      isRefused ? 'locationDialogDesc2' : message,
      isRefused ? laterOrSettings('app-settings:', 'LocationDialog', tracker) : [choose],
    );
  },

  micDialog: (navigator: Navigator, tracker?: Tracker) =>
    open(
      navigator,
      'img_dialog_mic',
      'micDialogTitle',
      'micDialogDesc',
      laterOrSettings(APP_PAGE, 'MicDialog', tracker),
    ),

  // On iOS this is the plain microphone dialog. Neither branch passes a tracker, so the buttons
  // are not tracked.
  micAndStorageDialog: (navigator: Navigator) =>
    isIOS
      ? PresetDialogs.micDialog(navigator)
      : open(
          navigator,
          'img_dialog_mic',
          'micAndStorageDialogTitle',
          'micAndStorageDialogDesc',
          laterOrSettings(APP_PAGE),
        ),

  link: openPermissionPage,
};
