import { Strings } from '@/i18n/Strings';
import type { Navigator } from '@/platform/navigator/types';
import { DialogBuilder } from '@/ui/dialogs/DialogBuilder';
import type { Contestant } from '../state/Contest';
import { PKInvitationCard } from './PKInvitationCard';

export const PKInvitationState = {
  /** Another host invites this one. */
  Invitation: 0,
  /** The inviting host is in another contest. */
  Progressing: 1,
  /** A contest is about to begin. */
  Ready: 2,
  /** The inviting host has withdrawn. */
  Cancel: 3,
  Error: 4,
  /** The other host has left. */
  Interrupt: 5,
} as const;
export type PKInvitationState = (typeof PKInvitationState)[keyof typeof PKInvitationState];

const { Invitation, Progressing, Ready, Cancel, Error: Failed, Interrupt } = PKInvitationState;
const states: Record<string, PKInvitationState> = { 2016: Cancel, 2017: Progressing };

/** The reason why an accepted invitation failed. */
export const errorCodeToState = (code?: number): PKInvitationState =>
  states[String(code)] ?? Failed;

const SECONDS = 10;

interface Layout {
  title: string;
  text: string;
  hint?: string;
  seconds?: number;
}

const layoutOf = (state: PKInvitationState): Layout => {
  const title = Strings.angelRadioView_pk;
  const hint = Strings.pkDialog_inviteHint;
  const layouts: Record<PKInvitationState, Layout> = {
    [Invitation]: {
      title: Strings.pkDialog_inviteTitle,
      text: Strings.pkDialog_inviteInfo,
      hint,
      seconds: SECONDS,
    },
    [Progressing]: { title, text: Strings.pkDialog_progressingInfo },
    [Ready]: { title, text: Strings.pkDialog_readyInfo, hint, seconds: SECONDS },
    [Cancel]: { title, text: Strings.pkDialog_cancelInfo },
    [Failed]: { title, text: Strings.pkDialog_errorInfo },
    [Interrupt]: { title: Strings.pkDialog_interruptTitle, text: Strings.pkDialog_interruptInfo },
  };
  return layouts[state];
};

interface Opened {
  state: PKInvitationState;
  host: Contestant;
  onConfirm: () => void;
  /** The host has declined, or not answered in time. */
  onClose?: () => void;
  /** Another dialog has replaced this one. */
  onReplaced?: () => void;
}

/** Asks the host for a contest, or tells its outcome. Exactly one callback runs. */
export const PKInvitationDialog = {
  /** `waits` leaves an open dialog until it is answered. */
  show(
    navigator: Navigator,
    { state, host, onConfirm, onClose = onConfirm, onReplaced = onClose }: Opened,
    waits = false,
  ): DialogBuilder {
    const { title, text, hint, seconds } = layoutOf(state);
    const isAsked = state === Invitation;
    const dialog = new DialogBuilder(navigator, {
      title,
      about: host.user_id,
      messageLayout: () => (
        <PKInvitationCard host={host} text={text} hint={hint} seconds={isAsked ? seconds : 0} />
      ),
      dismissCountDown: seconds,
      ...(isAsked
        ? {
            // The countdown ends with the first one.
            actions: [
              { text: Strings.pkDialog_inviteTitleReject, onPress: onClose },
              { text: Strings.pkDialog_inviteTitleAccept, onPress: onConfirm },
            ],
          }
        : { singleAction: { text: Strings.got_it, onPress: onConfirm }, onClose }),
    }).setReplacedCallback(onReplaced);
    return waits ? dialog.showNext() : dialog.show();
  },
};
