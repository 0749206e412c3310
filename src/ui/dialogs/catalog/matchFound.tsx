/*
 * Opens the dialogs around a match: a found partner, a group, a new friendship, a partner who left
 * and a paid invitation. match and matchV2 share the settings from found and add a name, buttons
 * and what happens when nobody answers. The two countdowns end in opposite ways: the dialog for a
 * found partner is dismissed, while a group is entered. sendMatchFriendInvitation reads the
 * session and decides by the balance what its button does.
 */
import { StyleSheet } from 'react-native';
import { EventBus } from '@/core/EventBus';
import { session } from '@/core/session/state';
import { MatchInvitationBtn } from '@/core/tracking/ButtonNames';
import { Strings } from '@/i18n/Strings';
import type { Mate } from '@/models/Mate';
import type { Navigator } from '@/platform/navigator/types';
import { Button } from '../../Button';
import { ImageAssets } from '../../images';
import { type DialogAction, pairOf } from '../DialogAction';
import type { DialogSettings } from '../DialogSettings';
import { Content, PriceLine, Words } from './Content';
import { DialogName } from './DialogName';
import { MatcherCard } from './MatcherCard';
import { type Action, type Actions, blueTitle, nothing, openDialog } from './openDialog';
import { reportPartner } from './reportPartner';

const SECONDS_TO_ANSWER = 10;
const SECONDS_TO_ENTER = 5;
/**
 * Carries no name and no buttons, so it is incomplete until match or matchV2 adds them.
 */
const found = (mate: Mate): DialogSettings => ({
  ...blueTitle,
  about: mate.id,
  title: Strings.matchHint,
  subTitle: Strings.starInvitationSubtitle,
  messageLayout: () => <MatcherCard user={mate.user} />,
  dismissCountDown: SECONDS_TO_ANSWER,
});

/** Found partners. */
export const matchFound = {
  /** Runs the first action after a timeout or for another dialog, since the partner waits for an answer. */
  match: (mate: Mate, actions: Actions, navigator: Navigator) =>
    openDialog(navigator, {
      ...found(mate),
      name: DialogName.Match,
      actions: pairOf(actions),
    }).setReplacedCallback(() => actions[0]?.onPress?.()),

  /** Runs `leave` after a timeout, when it is closed, or for another dialog. */
  matchV2(mate: Mate, start: DialogAction, navigator: Navigator, leave: Action = nothing) {
    // leave is bound twice, to onClose for the close button and to setReplacedCallback for the
    // other ways out, so that the partner is not left waiting. start has no such fallback and
    // hangs on its button.
    return openDialog(navigator, {
      ...found(mate),
      name: DialogName.MatchV2,
      closeButton: true,
      onClose: leave,
      singleAction: start,
      // leave is passed on to reportPartner, so the report flow receives it instead of this button
      // calling it. The report starts through answer, as this dialog's answer.
      singleCustomButton: ({ answer }) => (
        <Button
          tone="plain"
          icon="icon_report"
          text={Strings.matchView_tpoicReport}
          onPress={() => answer(() => reportPartner(mate, leave, navigator))}
          style={styles.report}
        />
      ),
    }).setReplacedCallback(leave);
  },

  /** Enters the room automatically. */
  groupMatch: (_mates: unknown, enter: DialogAction, navigator: Navigator) =>
    openDialog(navigator, {
      name: DialogName.GroupMatch,
      title: Strings.matchHint,
      // confirmCount comes from the dialog, so the text can show the count that runs before
      // entering.
      messageLayout: ({ confirmCount }) => (
        <Content>
          <Words>{Strings.formatString(Strings.matchView_groupMatchDesc, confirmCount)}</Words>
        </Content>
      ),
      confirmCountDown: SECONDS_TO_ENTER,
      singleAction: enter,
    }),

  promMatch: (actions: Actions, navigator: Navigator) =>
    openDialog(navigator, {
      headerIcon: ImageAssets.img_dialog_gotmatch,
      title: Strings.promMatchDialog_title,
      message: Strings.promMatchDialog_desc,
      actions: pairOf(actions),
      cancelable: true,
    }),

  /** Two members have become friends. */
  starMatch: (action: DialogAction, navigator: Navigator) =>
    openDialog(navigator, {
      name: DialogName.StarMatch,
      headerIcon: ImageAssets.img_dialog_gotmatch,
      title: Strings.starMatchDialog_title,
      message: Strings.starMatchDialog_desc,
      actions: [action],
    }),

  matchLeftDialog: (goOn: Action, navigator: Navigator) =>
    openDialog(navigator, {
      name: DialogName.MatchLeft,
      headerIcon: ImageAssets.img_dialog_wait_too_long_sad,
      title: Strings.matchLeftDialog_title,
      message: Strings.matchLeftDialog_desc,
      actions: [
        { text: Strings.cancel },
        { text: Strings.leaveSeekingDailog_continue, onPress: goOn },
      ],
    }),

  /** Sends the invitation or offers cans, depending on the balance when the dialog was requested. */
  sendMatchFriendInvitation(navigator: Navigator, send: Action) {
    const me = session.user;
    const price = me?.matchRestrictionConfig?.invitation_price ?? 0;
    // With a price of 30, a balance of 20 gives false and a balance of 30 is enough. Without a
    // configured price the price is 0, and even a missing user passes.
    const canPay = (me?.coin ?? 0) >= price;
    return openDialog(navigator, {
      name: DialogName.MatchFriendInvitation,
      title: Strings.matchFriendInvitationDialog_title,
      messageLayout: () => (
        <Content>
          <PriceLine cans={price} />
        </Content>
      ),
      checkbox: canPay && Strings.forumlistView_autoPurchase,
      actions: [
        { text: Strings.cancel, buttonName: MatchInvitationBtn.Cancel },
        {
          text: Strings.winkHelloView_send,
          buttonName: MatchInvitationBtn.Send,
          // The flag is set before send is called. choice may be missing, hence the ?. read. When
          // the balance is too low, the coin store is requested instead, and send is not called
          // afterwards from here.
          onPress(choice) {
            if (choice?.checked) me?.setMatchInvitationPriceFlag();
            if (canPay) send();
            else EventBus.emit('OpenCoinStore', { navigator, scenario: 'match_invitation' });
          },
        },
      ],
      cancelable: true,
    });
  },
};

const styles = StyleSheet.create({ report: { alignSelf: 'center' } });
