/*
 * Opens the dialogs shown around the search for a partner: offers to speed it up, hints, and the
 * match server's radar messages. The offers take a pair of actions from the caller and differ
 * mainly in picture and text. Both radar dialogs go through `openRadar`, which fills the dialog
 * from the event and runs an entry's own reaction before the caller's `close`.
 */
import type { ImageSourcePropType } from 'react-native';
import { EventBus } from '@/core/EventBus';
import { leaveLine } from '@/core/session/callState';
import { session } from '@/core/session/state';
import { getTheme } from '@/core/Theme';
import { GalleryNoticeBtn } from '@/core/tracking/ButtonNames';
import { Strings } from '@/i18n/Strings';
import type { Navigator } from '@/platform/navigator/types';
import { ImageAssets } from '../../images';
import { openSettings } from '../../openSettings';
import { pairOf } from '../DialogAction';
import { DialogName } from './DialogName';
import { type Action, type Actions, listed, nothing, openDialog } from './openDialog';

/** A message of the match server about the member's search. */
interface RadarEvent {
  /**
   * The texts and the picture may be missing; `openRadar` hands them on as they are, without
   * defaults.
   */
  value: {
    image?: ImageSourcePropType;
    title?: string;
    desc?: string;
    /** The button's action; "join" widens the search. */
    action?: string;
    text?: string;
    cta?: string;
  };
}

/**
 * Read anew for each dialog, so a price that arrives later is used the next time. Until there is a
 * user with a price, the text stays empty instead of showing "undefined".
 */
const boostPrice = () => session.user?.iapPurchases?.fast_lineup ?? '';

/**
 * `act` is what the button does, `close` what the caller wants at the end, whichever way the
 * dialog is left.
 */
function openRadar(
  navigator: Navigator,
  close: Action,
  event: RadarEvent | undefined,
  act: Action,
) {
  // Without an event nothing opens, and neither `act` nor `close` is called. A caller that waits
  // for `close` must not count on it then.
  if (!event) return;
  const { image, title, desc, text, cta } = event.value;
  return openDialog(navigator, {
    headerIcon: image,
    title,
    message: desc,
    closeButton: true,
    onClose: close,
    singleAction: {
      text,
      cta,
      onPress() {
        // `act` comes first, so the answer is given before the caller's clean-up. If it throws,
        // `close` does not run.
        act();
        close();
      },
    },
  });
}

/** Dialogs during the search for a partner. */
export const waiting = {
  // Gives no `message` but sets `isMatchHint`, as `vozoDuriByCoin` does; `vozoDuri` writes the
  // price into a message itself.
  waitTooLong: (actions: Actions, navigator: Navigator) =>
    openDialog(navigator, {
      name: DialogName.WaitTooLong,
      headerIcon: ImageAssets.img_dialog_speedup,
      title: Strings.waitTooLongDialog_title,
      isMatchHint: true,
      actions: pairOf(actions),
      cancelable: true,
    }),

  vozoDuriByCoin: (actions: Actions, navigator: Navigator) =>
    openDialog(navigator, {
      name: DialogName.VozoDuriByCoin,
      headerIcon: ImageAssets.img_dialog_cans,
      title: Strings.fastMatch,
      isMatchHint: true,
      actions: pairOf(actions),
      cancelable: true,
    }),

  vozoDuri: (actions: Actions, navigator: Navigator) =>
    openDialog(navigator, {
      name: DialogName.VozoDuri,
      headerIcon: ImageAssets.img_dialog_speedup,
      title: Strings.fastMatch,
      message: Strings.formatString(Strings.partyView_fastMatchDesc, boostPrice()),
      actions: pairOf(actions),
      cancelable: true,
    }),

  liveHint: (navigator: Navigator) =>
    openDialog(navigator, { title: Strings.liveHintTitle, message: Strings.liveHintMessage }),

  // The colour stands after `listed` to override one it may contain. The theme is read when the
  // dialog opens.
  showMatchHint: (navigator: Navigator) =>
    openDialog(navigator, {
      name: 'showMatchHint',
      message: Strings.matchTimeHint,
      messageStyle: { ...listed, color: getTheme().text.quiet },
      singleAction: { text: Strings.ok },
    }),

  galleryNotice: (navigator: Navigator) =>
    openDialog(navigator, {
      name: DialogName.GalleryNotice,
      headerIcon: ImageAssets.img_dialog_yawn,
      title: Strings.galleryNotice_title,
      message: Strings.galleryNotice_desc,
      actions: [{ text: Strings.overView_confirmCTA, buttonName: GalleryNoticeBtn.Understand }],
    }),

  galleryLeaveHint: (actions: Actions, navigator: Navigator) =>
    openDialog(navigator, {
      name: DialogName.GalleryLeaveHint,
      title: Strings.galleryLeaveHint_title,
      message: Strings.galleryLeaveHint_desc,
      actions: pairOf(actions),
    }),

  // The default stands before required parameters, so a caller must pass undefined to get it. The
  // action "join" emits `adjust_filter: true`; another action, or none, emits false.
  radarDialog: (close: Action = nothing, event: RadarEvent | undefined, navigator: Navigator) =>
    openRadar(navigator, close, event, () =>
      EventBus.emit('AnswerRadar', { adjust_filter: event?.value.action === 'join' }),
    ),

  /** Nobody matches the search settings. */
  radarSadFaceDialog: (
    close: Action = nothing,
    event: RadarEvent | undefined,
    navigator: Navigator,
  ) =>
    openRadar(navigator, close, event, () => {
      // The member leaves the line before the settings open, and `openRadar` calls `close` after
      // both.
      leaveLine();
      openSettings(navigator);
    }),
};
