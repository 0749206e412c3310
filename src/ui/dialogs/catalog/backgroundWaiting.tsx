/*
 * Offers waiting in the background and explains it. The offer leads two ways: the subscription
 * opens the paywall, while paying once first checks the member's cans and then opens either a
 * confirmation or the coin store. `activate` runs only from that confirmation, so opening the
 * offer or the paywall doesn't start anything. The other dialogs are plain texts, one of which
 * leads to the notification settings.
 */
import { StyleSheet, Text, View } from 'react-native';
import { EventBus } from '@/core/EventBus';
import { hasCans } from '@/core/hasCans';
import { session } from '@/core/session/state';
import { getTheme } from '@/core/Theme';
import { BGWaitingBtn } from '@/core/tracking/ButtonNames';
import { Strings } from '@/i18n/Strings';
import type { Navigator } from '@/platform/navigator/types';
import { Button } from '../../Button';
import { CansLabel } from '../../CansLabel';
import { ImageAssets } from '../../images';
import { Tappable } from '../../Tappable';
import { textStyles } from '../../textStyles';
import { openPermissionPage } from '../openPermissionPage';
import { Content, PriceLine, Words } from './Content';
import { DialogName } from './DialogName';
import { type Action, openDialog } from './openDialog';

/** Waiting for a partner in the background. */
export const backgroundWaiting = {
  /** Offers it once for cans, or permanently with a subscription. */
  activateBGWaitingDialog(navigator: Navigator, activate: Action) {
    // Read once, so the offer, the check and the confirmation use the same price even if the
    // session changes meanwhile. Without a configuration it is 0.
    const price = session.user?.backgroundWaitingConfig?.price ?? 0;

    // The check comes after the member has chosen, not when the offer opens, so cans gained in
    // between count.
    const payOnce = async () => {
      if (await hasCans(price)) confirmPrice(navigator, price, activate);
      else EventBus.emit('OpenCoinStore', { navigator, scenario: 'background_waiting' });
    };
    // Subscribing ends here for this dialog: `activate` isn't passed on to the paywall.
    const subscribe = () => EventBus.emit('OpenPremiumPaywall', { navigator });
    return openDialog(navigator, {
      name: DialogName.ActivateBackgroundWaiting,
      title: Strings.waitingView_backgroundWaiting,
      closeButton: true,
      noButton: true,
      // The layout brings its own two buttons, hence `noButton` above. Each hands its action to
      // `answer` instead of calling it directly, so that the choice goes through the dialog.
      messageLayout: ({ answer }) => (
        <Content style={styles.offers}>
          <Words>{Strings.activateBGWaitingDialog_desc}</Words>
          <Tappable onPress={() => answer(payOnce)} style={styles.once}>
            <Text style={textStyles.strong}>{Strings.activateBGWaitingDialog_once}</Text>
            <View style={styles.divider} />
            <CansLabel cans={price} size={18} />
          </Tappable>
          <Words style={styles.vip}>{Strings.activateBGWaitingDialog_vipDesc}</Words>
          <Button
            tone="plain"
            text={Strings.activateBGWaitingDialog_vipCTA}
            onPress={() => answer(subscribe)}
            style={styles.always}
            textStyle={{ color: olBlue }}
          />
        </Content>
      ),
    });
  },

  bgWaitingIntroDialog: (navigator: Navigator) =>
    openDialog(navigator, {
      name: DialogName.BGWaitingIntro,
      headerIcon: ImageAssets.img_dialog_yawn,
      title: Strings.bgWaitingIntroDialog_title,
      message: Strings.bgWaitingIntroDialog_desc,
      cancelable: true,
    }),

  // Needs no callback, since the text only informs.
  bgWaitingNotAvailable: (navigator: Navigator) =>
    openDialog(navigator, {
      name: DialogName.BGWaitingNotAvailable,
      title: Strings.bgWaitingNotAvailableDialog_title,
      message: Strings.bgWaitingNotAvailableDialog_desc,
      cancelable: true,
    }),

  bgWaitingNotificationDialog: (navigator: Navigator) =>
    openDialog(navigator, {
      name: DialogName.BGWaitingNotification,
      headerIcon: ImageAssets.img_dialog_notification,
      title: Strings.bgWaitingNotification_title,
      message: Strings.bgWaitingNotification_desc,
      actions: [
        {
          text: Strings.permissionSetting,
          // The address names the notification page of the settings, not the general one.
          onPress: () => openPermissionPage('app-settings://notification/myapp'),
        },
      ],
      cancelable: true,
    }),
};

/**
 * The second step of paying once. It uses the same dialog name as the offer, so the two can't be
 * told apart by name; the button names belong to this step alone.
 */
const confirmPrice = (navigator: Navigator, price: number, activate: Action) =>
  openDialog(navigator, {
    name: DialogName.ActivateBackgroundWaiting,
    title: Strings.waitingView_backgroundWaiting,
    messageLayout: () => (
      <Content>
        <PriceLine cans={price} />
      </Content>
    ),
    checkbox: Strings.forumlistView_autoPurchase,
    cancelable: true,
    actions: [
      { text: Strings.activateBGWaitingDialog_cancel, buttonName: BGWaitingBtn.Cancel },
      {
        text: Strings.activateBGWaitingDialog_activate,
        buttonName: BGWaitingBtn.Activate,
        // The ticked box only decides whether the agreement to the price is stored, which happens
        // before `activate`. Activation follows in both cases. The cancel button has no handler,
        // so it does neither.
        onPress(choice) {
          if (choice?.checked) session.user?.setBGWaitingPriceFlag();
          activate();
        },
      },
    ],
  });

const { olBlue, solid, space, radius } = getTheme();
/**
 * The shape shared by both offers. `as const` keeps "stretch" as a literal type; as a plain string
 * it wouldn't fit the style's `alignSelf` when spread below.
 */
const pill = { minHeight: 56, alignSelf: 'stretch', borderRadius: radius.round } as const;
const styles = StyleSheet.create({
  offers: { paddingHorizontal: space.l, paddingBottom: 0 },
  once: {
    ...pill,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: space.m,
    backgroundColor: solid.blue,
  },
  divider: { width: 1, height: 20, backgroundColor: 'white', opacity: 0.5 },
  vip: { marginTop: space.s },
  always: { ...pill, borderWidth: 1.5, borderColor: olBlue },
});
