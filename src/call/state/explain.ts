/*
 * Shows the member a dialog for each outcome of a call. `explain` looks the outcome up in a table
 * keyed by `Explanation`, so an outcome without an entry doesn't compile, and passes the place it
 * happened in. The plain refusals open an alert at once, while the others first wait for the
 * dialog catalog, so their dialogs may open after `explain` has returned.
 */
import { EventBus } from '@/core/EventBus';
import type { MessageKey } from '@/i18n/languages';
import { Strings } from '@/i18n/Strings';
import type { Navigator } from '@/platform/navigator/types';
import { Alerts } from '@/ui/dialogs/Alerts';
import { catalog } from '@/ui/dialogs/catalog/catalog';
import { WARNING_MINUTES } from './billing';
import type { Explanation } from './effects';

interface Place {
  navigator: Navigator;
  /** Closes the calling screen. */
  leave: () => void;
  /** A coupon pays for this call. */
  isFree: boolean;
}

/**
 * The text is looked up when the alert opens, not when the table is built, so it comes from the
 * strings loaded by then.
 */
const thenLeave =
  (text: MessageKey) =>
  ({ leave }: Place) =>
    Alerts.alert(Strings[text], '', Strings.ok, leave);

const explanations: { readonly [E in Explanation]: (place: Place) => unknown } = {
  noAnswer: thenLeave('callNoAnswer'),
  declined: thenLeave('callBeDeclined'),
  busy: thenLeave('callBusy'),
  hostIsBusy: async ({ navigator, leave }) => (await catalog()).hintAngelDialog(leave, navigator),
  hostHangup: async ({ navigator }) => (await catalog()).callAngelHappyEnding(navigator),
  ownCallEnded: async ({ navigator }) =>
    (await catalog()).alert(
      undefined,
      Strings.callingView_angelCallEnded,
      { text: Strings.ok },
      navigator,
    ),
  lowOnCans: async ({ navigator }) =>
    (await catalog()).callAngelRunningOutOfCansDialog(WARNING_MINUTES, navigator),
  async outOfCans({ navigator, isFree }) {
    const { callAngelRedeemedDialog, callAngelEndedDialog } = await catalog();
    (isFree ? callAngelRedeemedDialog : callAngelEndedDialog)(navigator);
  },
  async friends({ navigator, leave }) {
    // Runs on the press of OK, and tells the room list before the calling screen closes.
    const onPress = () => {
      EventBus.emit('updateRoomList');
      leave();
    };
    (await catalog()).starMatch({ text: Strings.ok, onPress }, navigator);
  },
};

/** Tells the member the call's outcome. */
export const explain = (what: Explanation, place: Place): void => void explanations[what](place);
