/*
 * Shows the dialogs around talk that costs cans: agreeing to a price, having too few cans, and the
 * end of paid or free time. Shared parts are fragments of settings that are spread into the call
 * of openDialog: priceOf gives the title and the price chip, laterOrBuy the two buttons that lead
 * to the coin store. Balances are not compared here; the caller decides when a dialog is due and
 * passes in the numbers and the callback that continues. The dialogs themselves store just two
 * things on session.user: an accepted price and the time of the premium chat intro.
 */
import { EventBus } from '@/core/EventBus';
import { isJALanguage } from '@/core/session/languages';
import { session } from '@/core/session/state';
import { Strings } from '@/i18n/Strings';
import { callPrice } from '@/models/callPrice';
import type { User } from '@/models/User';
import type { Navigator } from '@/platform/navigator/types';
import { ImageAssets } from '../../images';
import type { PurchaseScenario } from '../../requests';
import { pairOf } from '../DialogAction';
import type { DialogSettings } from '../DialogSettings';
import { Content, Words } from './Content';
import { DialogName } from './DialogName';
import { type Action, type Actions, blueTitle, nothing, openDialog } from './openDialog';
import { PriceChip } from './PriceChip';

/** The tag of hosts with late-night subjects, which callers must be told. */
const LATE_NIGHT = '深夜';

/**
 * Gives the hint only if one of the host's tags equals the constant exactly. A host without tags,
 * or without that tag, yields an empty text, so the surrounding message can be formatted in the
 * same way for all hosts.
 */
const lateNightHint = (host: User, hint: string) =>
  host.tagNames?.some(({ tag }) => tag === LATE_NIGHT) ? hint : '';

/** "Later" and "Buy". */
const laterOrBuy = (
  navigator: Navigator,
  scenario: PurchaseScenario | undefined,
  text = Strings.callAngelNoCansDialog_cta,
): DialogSettings => ({
  actions: [
    { text: Strings.later },
    { text, onPress: () => EventBus.emit('OpenCoinStore', { navigator, scenario }) },
  ],
});

/**
 * A fragment without name or actions, which the caller must add. Spread it first, as both price
 * dialogs do, so that the caller's own settings win over it.
 */
const priceOf = (host: User, isVideo: boolean): DialogSettings => ({
  title: Strings.formatString(Strings.callAngelPriceDialog_title, host.name ?? ''),
  // The layout takes the place of a plain message. The price depends on the kind of call, so
  // `isVideo` must be the same here as in the call that is then started.
  messageLayout: () => (
    <Content>
      <PriceChip cans={callPrice(host, isVideo)} />
    </Content>
  ),
  cancelable: true,
});

/** The local name for paid hosts. */
const hostName = () => session.user?.premiumChatConfig?.list_tag || Strings.onlineTabView_selected;

/** Calls, messages and listening that cost cans. */
export const paidTalk = {
  /** If the box is ticked, the same price is not asked about again. */
  callAngelPriceDialog: (host: User, start: Action, navigator: Navigator, isVideo = false) =>
    openDialog(navigator, {
      ...priceOf(host, isVideo),
      name: 'CallAngelPrice',
      checkbox: Strings.callAngelPriceDialog_checkbox,
      actions: [
        { text: Strings.cancel },
        {
          text: Strings.startChat,
          // The button receives the state of the dialog, which may be missing; a missing one
          // counts as an unticked box.
          onPress(choice) {
            // What is stored is the price, not the host. If a member ticks the box at a price of
            // 20, the flag holds 20, so it says nothing about a host or kind of call with another
            // price. Cancelling stores nothing, even with the box ticked.
            if (choice?.checked) session.user?.setAngelPriceFlag(callPrice(host, isVideo));
            start();
          },
        },
      ],
    }),

  // The same question without a way to remember the answer. Its own name keeps it apart from the
  // dialog with the box.
  callAngelPriceDialogWithoutCheckBox: (
    host: User,
    start: Action,
    navigator: Navigator,
    isVideo = false,
  ) =>
    openDialog(navigator, {
      ...priceOf(host, isVideo),
      name: 'CallAngelPriceWithoutCheckBox',
      actions: [{ text: Strings.cancel }, { text: Strings.startChat, onPress: start }],
    }),

  // The description has a place for the late-night hint, which stays blank for hosts without the
  // tag. `start` runs only from the second button.
  angelCallInDialog: (host: User, start: Action, navigator: Navigator) =>
    openDialog(navigator, {
      name: 'AngelCallInDialog',
      title: Strings.angelCallInDialog_title,
      message: Strings.formatString(
        Strings.angelCallInDialog_desc,
        lateNightHint(host, Strings.angelRadioView_adultCallHint),
      ),
      actions: [{ text: Strings.cancel }, { text: Strings.angelCallInDialog_cta, onPress: start }],
    }),

  // `cans` is put into the text as given. The scenario 'call_angel' travels with the event, which
  // lets the coin store know what led the member there.
  callAngelNoCansDialog: (cans: number, navigator: Navigator) =>
    openDialog(navigator, {
      name: DialogName.CallAngelNoCans,
      title: Strings.callAngelNoCansDialog_title,
      message: Strings.formatString(Strings.callAngelNoCansDialog_desc, cans, hostName()),
      ...laterOrBuy(navigator, 'call_angel'),
    }),

  // Shares its dialog name with callAngelNoCansDialog, so code that goes by the name cannot tell
  // the two apart. The description and the scenario 'message_angel' do differ.
  sendMessageAngelNoCansDialog: (cans: number, navigator: Navigator) =>
    openDialog(navigator, {
      name: DialogName.CallAngelNoCans,
      title: Strings.callAngelNoCansDialog_title,
      message: Strings.formatString(Strings.callAngelNoCansDialog_descMessage, cans, hostName()),
      ...laterOrBuy(navigator, 'message_angel'),
    }),

  // The price of a message comes from the member's own premium chat configuration and not from a
  // host. Without a configuration its place in the text stays blank.
  angelMessagePriceDialog: (navigator: Navigator) =>
    openDialog(navigator, {
      name: 'AngelMessagePriceDialog',
      title: Strings.angelMessagePriceDialog_title,
      message: Strings.formatString(
        Strings.angelMessagePriceDialog_desc,
        session.user?.premiumChatConfig?.message_price ?? '',
      ),
      ...laterOrBuy(navigator, 'call_angel'),
    }),

  // `minutes` is the caller's count and is not updated while the dialog is open.
  callAngelRunningOutOfCansDialog: (minutes: number, navigator: Navigator) =>
    openDialog(navigator, {
      name: DialogName.CallAngelRunningOutOfCans,
      title: Strings.callAngelRunningOutOfCansDialog_title,
      message: Strings.formatString(Strings.callAngelRunningOutOfCansDialog_desc, minutes),
      ...laterOrBuy(navigator, 'call_angel'),
    }),

  // Uses the same title as callAngelRedeemedDialog. Only the description and the name tell the end
  // of a paid call from the end of a trial, so a change to the title string affects both.
  callAngelEndedDialog: (navigator: Navigator) =>
    openDialog(navigator, {
      name: DialogName.CallAngelEnded,
      title: Strings.callAngelEndedDialog_title,
      message: Strings.callAngelEndedDialog_desc,
      ...laterOrBuy(navigator, 'call_angel'),
    }),

  /** The free trial has ended. */
  callAngelRedeemedDialog: (navigator: Navigator) =>
    openDialog(navigator, {
      name: DialogName.CallAngelRedeemed,
      title: Strings.callAngelEndedDialog_title,
      message: Strings.callAngelRedeemedDialog_desc,
      ...laterOrBuy(navigator, 'call_angel'),
    }),

  // Gives neither actions nor a callback, so the caller is not told through these settings when
  // the member is done with it.
  callAngelHappyEnding: (navigator: Navigator) =>
    openDialog(navigator, {
      name: DialogName.CallAngelHappyEnding,
      headerIcon: ImageAssets.img_dialog_gotmatch,
      title: Strings.callAngelHappyEndingDialog_title,
      message: Strings.callAngelHappyEndingDialog_desc,
    }),

  /** The host is in another call. */
  hintAngelDialog: (done: Action, navigator: Navigator) =>
    openDialog(navigator, {
      name: 'HintAngel',
      title: Strings.mainView_angelBusyTitle,
      message: Strings.mainView_angelBusyDesc,
      actions: [{ text: Strings.ok, onPress: done }],
      cancelable: true,
    }),

  // `count` only fills the text. Cancelling has no action of its own, so clearing the missed
  // calls, if wanted in that case, is up to the caller.
  checkAngelMissedCallDialog: (count: number, confirm: Action, navigator: Navigator) =>
    openDialog(navigator, {
      name: 'CheckAngelMissedCall',
      title: Strings.mainView_angelMissedTitle,
      message: Strings.formatString(Strings.mainView_angelMissedDesc, count),
      actions: [{ text: Strings.cancel }, { text: Strings.confirm, onPress: confirm }],
      cancelable: true,
    }),

  getAngelCoupon: (navigator: Navigator, after: Action = nothing) =>
    openDialog(navigator, {
      name: 'AngelCouponDialog',
      headerIcon: ImageAssets.img_dialog_review,
      title: Strings.dialogTemplates_getAngelCouponTitle,
      message: Strings.dialogTemplates_getAngelCouponDesc,
      actions: [{ text: Strings.rematchBar_confirm, buttonName: 'Confirm', onPress: after }],
      cancelable: true,
    }),

  // `after` is required here, and the only button runs it.
  premiumChatIntroDialog: (after: Action, navigator: Navigator) =>
    openDialog(navigator, {
      name: 'PremiumChatIntroDialog',
      title: Strings.premiumChatIntroDialog_title,
      message: Strings.premiumChatIntroDialog_desc,
      actions: [
        {
          text: Strings.matchHangupHint_understand,
          onPress() {
            // The callback runs before the time is stored, so it still sees the old timestamp. If
            // it throws, the time is not stored at all.
            after();
            session.user?.setPremiumTimestamp();
          },
        },
      ],
    }),

  /** The free time of listening to a host's call has ended. */
  angelRadioFreeEndDialog: (host: User, actions: Actions, navigator: Navigator) =>
    openDialog(navigator, {
      name: 'AngelRadioFreeEndDialog',
      title: Strings.angelRadioFreeEndDialog_title,
      // A layout of its own is needed because the price chip stands below the text. The chip shows
      // the host's price per minute for listening, not the price of a call that callPrice gives.
      messageLayout: () => (
        <Content>
          <Words>{Strings.angelRadioFreeEndDialog_desc}</Words>
          <PriceChip cans={host.angelPeepPricePerMin} />
        </Content>
      ),
      actions: pairOf(actions),
    }),

  // The scenario is passed as undefined to reach the third parameter, the text of the buying
  // button. The store is therefore opened without a scenario, as it is from sendGiftNoCansDialog.
  angelRadioNoCansDialog: (cans: number, navigator: Navigator) =>
    openDialog(navigator, {
      name: 'AngelRadioNoCansDialog',
      title: Strings.angelRadioNoCansDialog_title,
      message: Strings.formatString(Strings.angelRadioNoCansDialog_desc, cans),
      ...laterOrBuy(navigator, undefined, Strings.angelRadioNoCansDialog_cta),
    }),

  // Works like angelCallInDialog, but with the hint for listening. No amount is filled in here:
  // the only value formatted into the description is the hint.
  angelRadioPriceDialog: (host: User, start: Action, navigator: Navigator) =>
    openDialog(navigator, {
      name: 'AngelRadioPriceDialog',
      title: Strings.angelRadioPriceDialog_title,
      message: Strings.formatString(
        Strings.angelRadioPriceDialog_desc,
        lateNightHint(host, Strings.angelRadioView_adultRadioHint),
      ),
      actions: [
        { text: Strings.later },
        { text: Strings.angelRadioPriceDialog_cta, onPress: start },
      ],
    }),

  sendGiftNoCansDialog: (cans: number, navigator: Navigator) =>
    openDialog(navigator, {
      name: 'SendGiftNoCansDialog',
      title: Strings.sendGiftNoCansDialog_title,
      message: Strings.formatString(Strings.sendGiftNoCansDialog_desc, cans),
      ...laterOrBuy(navigator, undefined, Strings.angelRadioNoCansDialog_cta),
    }),

  /** Today's possible rewards for calls. */
  angelMissionDialog(confirm: Action, navigator: Navigator) {
    // The configuration holds two missions under separate keys, and the app's language picks one.
    // There is no fallback from one to the other: if the Japanese entry is missing, the general
    // one is not used.
    const mission =
      session.config?.[
        isJALanguage() ? 'premium_chat_angel_call_mission_jp' : 'premium_chat_angel_call_mission'
      ];
    // The fragment for the title's colour comes first, so the settings after it are added to it.
    // The goal is filled into the configured hint, with a blank in place of a missing goal.
    return openDialog(navigator, {
      ...blueTitle,
      name: 'AngelMissionDialog',
      title: Strings.starlistView_missionTitle,
      message: Strings.formatString(mission?.hint, mission?.goal ?? ''),
      singleAction: { text: Strings.confirm, onPress: confirm },
    });
  },

  angelmissionListEmptyDialog: (confirm: Action = nothing, navigator: Navigator) =>
    openDialog(navigator, {
      name: 'AngelmissionListEmptyDialog',
      title: Strings.dialogTemplates_angelmissionListEmptyTitle,
      message: Strings.dialogTemplates_angelmissionListEmptyDesc,
      actions: [{ text: Strings.confirm, buttonName: 'Confirm', onPress: confirm }],
    }),
};
