/*
 * Opens the dialog that rings for an incoming paid call. Both entry points build their settings in
 * settingsOf, add a title and pass them to ring, which opens the dialog and binds the declining
 * action. The caller's kind, the user's membership and isPremiumChatFreemium choose between two
 * layouts: one start button that can carry a price, or the usual pair of buttons. The actions
 * array is positional throughout: decline first, answer second.
 */
import { StyleSheet, Text } from 'react-native';
import { isPremiumChatFreemium } from '@/core/config/paidChat';
import { session } from '@/core/session/state';
import { getTheme } from '@/core/Theme';
import { Strings } from '@/i18n/Strings';
import { callPrice } from '@/models/callPrice';
import { isOnVideo, type RoomCall } from '@/models/RoomCall';
import type { Navigator } from '@/platform/navigator/types';
import { Tappable } from '../../Tappable';
import { textStyles } from '../../textStyles';
import { pairOf } from '../DialogAction';
import type { DialogSettings, OpenDialog } from '../DialogSettings';
import { CallerCard } from './CallerCard';
import { DialogName } from './DialogName';
import { type Actions, blueTitle, openDialog } from './openDialog';
import { PriceChip } from './PriceChip';

const SECONDS_TO_ANSWER = 30;

/**
 * Leaves out the title, which both callers add. The price depends on isOnVideo(roomCall) and not
 * on showsCamera, so hiding the camera on the card does not change the price.
 */
function settingsOf(roomCall: RoomCall, actions: Actions, showsCamera: boolean): DialogSettings {
  const [skip, answer] = actions;
  const caller = roomCall.other;
  const me = session.user;
  // Without a caller this is undefined, and the pair of buttons is used. isFree below only hides
  // the price chip; it does not change the layout.
  const isPaid = caller?.isAngel && (me?.membership?.is_star_premium || isPremiumChatFreemium());
  const isFree = caller && me?.isAngelCallCouponAvailable(caller);
  const price = callPrice(caller, isOnVideo(roomCall));

  const startButton = (dialog: OpenDialog) => (
    <Tappable onPress={() => dialog.answer(() => answer?.onPress?.())} style={styles.start}>
      <Text style={textStyles.strong}>{Strings.matchDialogStart}</Text>
      {!isFree && <PriceChip cans={price} onButton />}
    </Tappable>
  );
  // In the paid layout closing counts as declining, since the start button is the only other
  // choice there.
  return {
    ...blueTitle,
    name: DialogName.IncomingStarCall,
    about: roomCall.id,
    subTitle: Strings.starInvitationSubtitle,
    messageLayout: () => <CallerCard roomCall={roomCall} isVideo={showsCamera} />,
    dismissCountDown: SECONDS_TO_ANSWER,
    ...(isPaid
      ? { customButton: startButton, closeButton: true, onClose: () => skip?.onPress?.() }
      : { actions: pairOf(actions) }),
  };
}

/** The first action declines. It also runs after a timeout, or for another dialog. */
const ring = (navigator: Navigator, settings: DialogSettings, [decline]: Actions) =>
  openDialog(navigator, settings).setReplacedCallback(() => decline?.onPress?.());

/** A paid host's request for a call. */
export const incomingCall = {
  incomingStarCall(roomCall: RoomCall, actions: Actions, navigator: Navigator) {
    const isVideo = isOnVideo(roomCall);
    const title = isVideo ? Strings.angelVideoInvitationTitle : Strings.starInvitationTitle;
    // The actions are needed twice: for the buttons, and for ring, which takes the first one as
    // the decline.
    return ring(navigator, { ...settingsOf(roomCall, actions, isVideo), title }, actions);
  },

  /** Does not mention the camera. */
  incomingStarVideoCall: (roomCall: RoomCall, actions: Actions, navigator: Navigator) =>
    ring(
      navigator,
      { ...settingsOf(roomCall, actions, false), title: Strings.starInvitationTitle },
      actions,
    ),
};

const { solid, space, radius } = getTheme();
const styles = StyleSheet.create({
  start: {
    minHeight: 48,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: space.m,
    marginHorizontal: space.l,
    borderRadius: radius.round,
    backgroundColor: solid.green,
  },
});
