/*
 * Describes the dialogs for memberships, rewards and partner pages as settings and hands them to
 * openDialog, which builds and shows them at once. Callers get the builder back, except from
 * jpCoinRewardDialog when no present is configured. What a button leads to is a callback from the
 * caller, an event on EventBus, or a page opened through openPartner. The wording is chosen when a
 * method runs, so an open dialog does not follow later changes of the configuration or of
 * session.user.
 */
import type { ImageSourcePropType } from 'react-native';
import { shouldForceEnterLiveRoom } from '@/core/config/liveRooms';
import {
  getCoinRewardDialog,
  getJPRewardDialog,
  getLineVipBlockURL,
  getLineVipURL,
} from '@/core/config/offers';
import { EventBus } from '@/core/EventBus';
import { quietly } from '@/core/quietly';
import { session } from '@/core/session/state';
import {
  DiversionBtn,
  PurchaseNameBtn,
  RedeemAndroidCompensationBtn,
  ShowUpgradeBtn,
} from '@/core/tracking/ButtonNames';
import { Strings } from '@/i18n/Strings';
import { openUrl } from '@/platform/links';
import type { Navigator } from '@/platform/navigator/types';
import { ImageAssets } from '../../images';
import { DialogName } from './DialogName';
import { type Action, nothing, openDialog } from './openDialog';

/**
 * Merges one more event into the bus's type, so that emitting it with anything but a string fails
 * to compile. The string names the activity, for example 'vipline_popup' from
 * lineVIPSubscriptionDialog below.
 */
declare module '@/core/EventBus' {
  interface Events {
    /** The member has finished this activity: a good moment to ask for a rating. */
    ActivityEnded: string;
  }
}

/**
 * Every field is optional and passed on as it is; freeDailyPresentDialog adds no fallback text for
 * a missing one.
 */
interface DailyPresent {
  image?: ImageSourcePropType;
  title?: string;
  desc?: string;
  text?: string;
}

/** Opens the partner's page if there is one, without waiting for it. */
const openPartner = (address = '') => quietly(() => address && openUrl(address));

/** Memberships, presents and partner offers. */
export const offers = {
  // The button texts are taken by position, cancel first and confirm second. Swapping them would
  // put the cancel text on the button that opens the paywall.
  showUpgradeDialog: (
    navigator: Navigator,
    title: string,
    message: string,
    [cancel, confirm]: readonly string[],
  ) =>
    openDialog(navigator, {
      name: DialogName.ShowUpgrade,
      headerIcon: ImageAssets.img_dialog_quenby,
      title,
      message,
      actions: [
        { text: cancel, buttonName: ShowUpgradeBtn.Cancel },
        {
          text: confirm,
          buttonName: ShowUpgradeBtn.Confirm,
          // The paywall is requested over the bus with the same navigator, so this catalog needs
          // no import of the paywall itself.
          onPress: () => EventBus.emit('OpenPremiumPaywall', { navigator }),
        },
      ],
    }),

  // The callback comes before the required navigator, so a caller without one must pass undefined
  // explicitly to get the default. The same holds for the other methods here with this order of
  // parameters.
  purchaseNameDialog: (confirm: Action = nothing, navigator: Navigator) =>
    openDialog(navigator, {
      name: DialogName.PurchaseName,
      title: Strings.userInfo_textDialog,
      message: Strings.userInfo_spendCansNow,
      actions: [
        { text: Strings.cancel, buttonName: PurchaseNameBtn.Cancel },
        { text: Strings.confirm, buttonName: PurchaseNameBtn.Confirm, onPress: confirm },
      ],
    }),

  /** Buying needs a newer version of the app. */
  diversionDialog: (goToMarket: Action = nothing, navigator: Navigator) =>
    openDialog(navigator, {
      name: DialogName.Diversion,
      headerPicture: ImageAssets.img_dialog_banner_download_android,
      title: Strings.diversionDialog_title,
      message: Strings.diversionDialog_desc,
      singleAction: {
        text: Strings.diversionDialog_button,
        buttonName: DiversionBtn.GoToMarket,
        onPress: goToMarket,
      },
      cancelable: true,
    }),

  purchaseBlockDialog: (navigator: Navigator) =>
    openDialog(navigator, {
      name: 'PurchaseBlockDialog',
      message: Strings.purchaseBlockDialog_title,
      actions: [{ text: Strings.overView_confirmCTA }],
    }),

  blockVIPSubscriptionDialog: (navigator: Navigator) =>
    openDialog(navigator, {
      name: 'blockLineVIPSubscriptionDialog',
      headerIcon: ImageAssets.img_dialog_review,
      title: Strings.purchaseVipBlockDialog_title,
    }),

  // The amount is only put into the text. Nothing is credited here, so the caller has to see to
  // the cans themselves; `after` runs when the button is pressed.
  getFreeCansDialog: (navigator: Navigator, amount: number, after: Action = nothing) =>
    openDialog(navigator, {
      name: DialogName.FreeCansDialog,
      messageIcon: ImageAssets.icon_popup_can_2,
      title: Strings.free_cans_dialog_title,
      message: Strings.formatString(Strings.free_cans_dialog_desc, amount),
      singleAction: { text: Strings.got_it, onPress: after },
    }),

  // Without a user or a premium chat configuration the optional chain gives undefined, and the
  // normal description is shown. The premium one needs `enabled` to be truthy.
  coinRewardDialog: (amount: number, after: Action = nothing, navigator: Navigator) =>
    openDialog(navigator, {
      name: 'CoinRewardDialog',
      headerIcon: ImageAssets.img_dialog_cans,
      title: Strings.formatString(Strings.coinRewardDialog_title, amount),
      message: session.user?.premiumChatConfig?.enabled
        ? Strings.coinRewardDialog_premium_desc
        : Strings.coinRewardDialog_normal_desc,
      actions: [{ text: Strings.ok, onPress: after }],
    }),

  /** Shown only if such a present is configured. */
  jpCoinRewardDialog(navigator: Navigator, after: Action = nothing) {
    const present = getJPRewardDialog();
    // Without a present the method returns undefined instead of a builder, and `after` does not
    // run. A caller that must go on in that case has to check the result.
    if (!present) return;
    return openDialog(navigator, {
      name: 'JPCoinRewardDialog',
      headerIcon: ImageAssets.img_dialog_cans,
      title: present.title,
      message: present.desc,
      actions: [{ text: Strings.ok, onPress: after }],
    });
  },

  // The whole options object may be left out, as may either of its fields: the button then has an
  // action that does nothing, and the message is blank.
  redeemAndroidCompensationDialog: (
    navigator: Navigator,
    { callback = nothing, message = '' }: { callback?: Action; message?: string } = {},
  ) =>
    openDialog(navigator, {
      name: DialogName.RedeemAndroidCompensation,
      title: Strings.dialog_redeemAndroidCompensationTitle,
      message,
      actions: [
        {
          text: Strings.confirm,
          buttonName: RedeemAndroidCompensationBtn.Confirm,
          onPress: callback,
        },
      ],
    }),

  // The button is chosen while the dialog is being built. If entering a live room is forced, the
  // present's own `text` is dropped and the button leads to the room; otherwise it shows `text`
  // and has no action of its own.
  freeDailyPresentDialog: (
    { image, title, desc, text }: DailyPresent,
    _close: Action | undefined,
    navigator: Navigator,
  ) =>
    openDialog(navigator, {
      name: 'FreeDailyPresentDialog',
      headerIcon: image,
      title,
      message: desc,
      actions: [
        shouldForceEnterLiveRoom()
          ? {
              text: Strings.freeDailyPresentDialog_enterRoom,
              onPress: () => EventBus.emit('EnterHotLiveRoom'),
            }
          : { text },
      ],
    }),

  /** Both answers count for the time of the next offer. */
  lineGetCoinRewardDialog(done: Action = nothing, navigator: Navigator) {
    // Any falsy result becomes undefined, so one check covers them all. Once there is a
    // configuration, title and description both come from it and are not mixed with the built-in
    // strings.
    const configured = getCoinRewardDialog() || undefined;
    const answered = async () => {
      await session.user?.setLineRewardTimestamp();
    };
    // Cancel stores the time but does not call `done`; that is left to the other button.
    return openDialog(navigator, {
      name: 'LineGetCoinRewardDialog',
      headerIcon: ImageAssets.img_dialog_review,
      title: configured ? configured.title : Strings.lineGetCoinRewardDialog_title,
      message: configured ? configured.desc : Strings.lineGetCoinRewardDialog_desc,
      actions: [
        { text: Strings.cancel, onPress: answered },
        {
          text: Strings.purchaseBlockDialog_cta,
          async onPress() {
            // Opening the page is not awaited, so a slow or absent partner page does not hold up
            // storing the time.
            openPartner(getLineVipBlockURL());
            // `done` comes after the stored time, so code that it starts and that reads the
            // timestamp finds this answer already counted.
            await answered();
            done();
          },
        },
      ],
    });
  },

  lineVIPSubscriptionDialog(navigator: Navigator) {
    // The time is stored as the dialog opens, whatever the member answers. In
    // lineGetCoinRewardDialog, by contrast, it is stored by the buttons.
    session.user?.setLineVipSubcriptionDialogTimeStamp();
    return openDialog(navigator, {
      name: 'lineVIPSubscriptionDialog',
      headerIcon: ImageAssets.img_dialog_moneybag,
      title: Strings.lineVIPSubscriptionDialogTitle,
      message: Strings.lineVIPSubscriptionDialogDesc,
      actions: [
        { text: Strings.cancel },
        {
          text: Strings.purchaseBlockDialog_cta,
          onPress() {
            openPartner(getLineVipBlockURL());
            // Emitted only from this button, so cancelling does not count as a finished activity.
            EventBus.emit('ActivityEnded', 'vipline_popup');
          },
        },
      ],
    });
  },

  // Both buttons run `done`, so the caller's flow goes on whether or not the member joins. This
  // dialog uses getLineVipURL, while the other two partner dialogs use getLineVipBlockURL.
  lineVIPDialog: (done: Action = nothing, navigator: Navigator) =>
    openDialog(navigator, {
      name: 'LineVIPDialog',
      title: Strings.lineAtVIPDialog_title,
      message: Strings.lineAtVIPDialog_desc,
      actions: [
        { text: Strings.lineAtVIPDialog_nay, onPress: done },
        {
          text: Strings.lineAtVIPDialog_cta,
          buttonName: 'Join',
          onPress() {
            openPartner(getLineVipURL());
            done();
          },
        },
      ],
    }),

  vardoPassBindSuccess: (navigator: Navigator) =>
    openDialog(navigator, {
      name: 'VardoPassBindSuccess',
      headerIcon: ImageAssets.img_dialog_gotmatch,
      title: Strings.vardoPassBindSuccessfullyTitle,
      message: Strings.vardoPassBindSuccessfullyDesc,
    }),
};
