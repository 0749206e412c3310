/*
 * Holds the dialogs that explain limits and choices in matching: warnings after hanging up, the
 * gender filter, tickets and daily limits, and safe mode. Two helpers, hangup and buyPremium, fill
 * in what related dialogs share, and the methods add names and texts. Nothing is bought here: the
 * purchase buttons emit OpenCoinStore or OpenPremiumPaywall on EventBus with the navigator, so
 * they depend on a listener for their effect. session.user is read directly and may be missing.
 */
import { EventBus } from '@/core/EventBus';
import { setSafeMode } from '@/core/safeMode';
import { session } from '@/core/session/state';
import {
  MatchTicketErrorHintBtn,
  ProfileErrorHintBtn,
  PurchaseIntroBtn,
  PurchaseIntroFeature,
  SafeModeBtn,
} from '@/core/tracking/ButtonNames';
import { Strings } from '@/i18n/Strings';
import type { Navigator } from '@/platform/navigator/types';
import { ImageAssets } from '../../images';
import { Alerts } from '../Alerts';
import { type DialogAction, pairOf } from '../DialogAction';
import type { DialogOption, DialogSettings } from '../DialogSettings';
import { DialogName } from './DialogName';
import { type Action, type Actions, blueTitle, nothing, openDialog } from './openDialog';

/**
 * settings is spread last, so whatever it contains replaces the shared icon, title or buttons. The
 * two warnings pass only a name and a message and keep the rest.
 */
const hangup = (navigator: Navigator, actions: Actions, settings: DialogSettings) =>
  openDialog(navigator, {
    headerIcon: ImageAssets.img_cat_permission,
    title: Strings.matchHangupHint_Title1,
    actions: pairOf(actions),
    ...settings,
  });

/** Offers the subscription after a ticket or the trial has run out. */
const buyPremium = (
  navigator: Navigator,
  btnName: string,
  btnFeature: string,
  settings: DialogSettings,
) =>
  openDialog(navigator, {
    headerIcon: ImageAssets.img_dialog_quenby,
    actions: [
      { text: Strings.promMatchDialog_cancel, buttonName: MatchTicketErrorHintBtn.Cancel },
      {
        text: Strings.angelRadioView_buy,
        buttonName: MatchTicketErrorHintBtn.Confirm,
        // btnName and btnFeature travel with the event as introBtnEvent, apart from the button's
        // own buttonName, so a listener can tell which offer led to the paywall.
        onPress: () =>
          EventBus.emit('OpenPremiumPaywall', {
            navigator,
            introBtnEvent: { btnName, btnFeature },
          }),
      },
    ],
    ...settings,
  });

/** Behaviour in matches, preferences and limits. */
export const matchRules = {
  hangupResponse: (actions: Actions, navigator: Navigator) =>
    openDialog(navigator, {
      name: DialogName.HangupResponse,
      title: Strings.hangupResponseDialog_title,
      message: Strings.hangupResponseDialog_desc,
      actions: pairOf(actions),
    }),

  /** The first warning for hanging up early. */
  hangupHint: (actions: Actions, navigator: Navigator) =>
    hangup(navigator, actions, {
      name: DialogName.HangupHint,
      message: Strings.matchHangupHint_Desc1,
    }),

  /** The second warning. */
  hangupNotice: (actions: Actions, navigator: Navigator) =>
    hangup(navigator, actions, {
      name: DialogName.HangupNotice,
      message: Strings.matchHangupHint_Desc2,
    }),

  /** The action receives the chosen option. */
  genderFilter: (
    options: readonly DialogOption[],
    defaultOption: number,
    action: DialogAction,
    navigator: Navigator,
  ) =>
    openDialog(navigator, {
      ...blueTitle,
      title: Strings.genderFilterDialog_title,
      options,
      defaultOption,
      actions: [action],
      cancelable: true,
    }),

  // The price is read when the dialog is requested. The ?? puts in an empty text only for null or
  // undefined, so a price of 0 is still shown as 0.
  genderPurchase: (navigator: Navigator) =>
    openDialog(navigator, {
      headerIcon: ImageAssets.img_dialog_needcans,
      title: Strings.getderPurchaseDialog_title,
      message: Strings.formatString(
        Strings.getderPurchaseDialog_message,
        session.user?.genderFilterConfig?.cans_per_match ?? '',
      ),
      actions: [
        { text: Strings.cancel },
        {
          text: Strings.getderPurchaseDialog_cta,
          // No scenario is given here, unlike in buyMatchTicket, which sends match_ticket.
          onPress: () => EventBus.emit('OpenCoinStore', { navigator }),
        },
      ],
      cancelable: true,
    }),

  // done runs from the one button. To leave it out, a caller has to pass undefined, because
  // navigator follows it.
  showAddGenderAgeTicketHint: (done: Action = nothing, navigator: Navigator) =>
    openDialog(navigator, {
      headerIcon: ImageAssets.img_dialog_gotmatch,
      title: Strings.genderAgeFilterAddTicketTitle,
      message: Strings.genderAgeFilterAddTicketDesc,
      actions: [{ text: Strings.matchHangupHint_understand, onPress: done }],
    }),

  // Both buttons lead to an offer, one for cans and one for the subscription, so cancelable is
  // there for declining both.
  dailyLimitUpgrade: (navigator: Navigator) =>
    openDialog(navigator, {
      headerIcon: ImageAssets.img_dialog_quenby,
      title: Strings.dailyLimitUpgradeDialog_title,
      message: Strings.dailyLimitUpgradeDialog_desc,
      actions: [
        {
          text: Strings.dailyLimitUpgradeDialog_buy_cans,
          onPress: () => EventBus.emit('OpenCoinStore', { navigator }),
        },
        {
          text: Strings.dailyLimitUpgradeDialog_upgrade,
          onPress: () => EventBus.emit('OpenPremiumPaywall', { navigator }),
        },
      ],
      cancelable: true,
    }),

  // Shares buyPremium with the trial version below; the differences are the two tracking values,
  // the name and the texts.
  buyMatchTicketPremium: (navigator: Navigator) =>
    buyPremium(navigator, PurchaseIntroBtn.MatchBuy, PurchaseIntroFeature.Match, {
      name: DialogName.MatchTicketErrorHint,
      title: Strings.dialogTemplates_matchTicketErrorHint,
      message: Strings.dialogTemplates_matchTicketErrorHintDesc,
    }),

  buyMatchTrialPremium: (navigator: Navigator) =>
    buyPremium(navigator, PurchaseIntroBtn.MatchBoostBuy, PurchaseIntroFeature.Boost, {
      name: DialogName.MatchTrialErrorHint,
      title: Strings.dialogTemplates_buyMatchTrialPremiumTitle,
      message: Strings.dialogTemplates_buyMatchTrialPremiumDesc,
    }),

  buyMatchTicket: (navigator: Navigator) =>
    openDialog(navigator, {
      name: DialogName.ProfileErrorHint,
      title: Strings.dialogTemplates_profileErrorHint,
      message: Strings.dialogTemplates_profileErrorHintDesc,
      actions: [
        { text: Strings.rematchBar_confirm, buttonName: ProfileErrorHintBtn.Confirm },
        {
          text: Strings.rematchBar_confirm,
          buttonName: ProfileErrorHintBtn.Confirm,
          onPress() {
            // Checked at the press and not at opening, so a change of the setting in between
            // counts. Without a user or with the setting off, no event is sent.
            if (session.user?.ticketIntroConfig?.enabled)
              EventBus.emit('OpenCoinStore', { navigator, scenario: 'match_ticket' });
          },
        },
      ],
    }),

  // Purely informative: it passes neither actions nor a name.
  schoolMatchNotAvailable: (navigator: Navigator) =>
    openDialog(navigator, {
      title: Strings.schoolMatchNotAvailableDialog_title,
      message: Strings.schoolMatchNotAvailableDialog_message,
      cancelable: true,
    }),

  /** The member goes on at once, and is told if safe mode could not be turned on. */
  safeMode: (done: Action = nothing, navigator: Navigator) =>
    openDialog(navigator, {
      name: DialogName.SafeMode,
      headerIcon: ImageAssets.img_dialog_quenby_v2,
      title: Strings.starPersonalView_openSafeMode,
      message: Strings.starPersonalView_safeModeHint,
      actions: [
        { text: Strings.starPersonalView_openLater, buttonName: SafeModeBtn.Later, onPress: done },
        {
          text: Strings.starPersonalView_open,
          buttonName: SafeModeBtn.Open,
          onPress() {
            // The promise is not awaited, so done runs before the result is known. The catch is
            // needed because a rejection would otherwise go unhandled; its alert may come when the
            // member has already moved on. The other button runs done too, without touching the
            // setting.
            setSafeMode(true).catch(Alerts.failure);
            done();
          },
        },
      ],
    }),
};
