/*
 * Queues the pending invitations from the room's node and asks the host about one at a time. Each
 * goes from waiting through next to a dialog, and from there to accept or straight to settle,
 * which writes it back as dealt with and moves on. The flag isAsking blocks the queue from the
 * first dialog until settle. While the room is busy with a contest, invitations are settled
 * without being shown.
 */
import { ApiClient } from '@/api/ApiClient';
import { ServerError } from '@/api/ServerError';
import { sameId } from '@/core/sameId';
import { sendOnce } from '@/core/sendOnce';
import type { Id } from '@/core/session/state';
import { FirebaseManager } from '@/realtime/FirebaseManager';
import type { LiveRoom } from '../../room/Room';
import {
  errorCodeToState,
  PKInvitationDialog,
  PKInvitationState,
} from '../components/PKInvitationDialog';
import type { Contestant } from './Contest';

/** Another host's invitation, as stored in this room's node. */
interface Invitation extends Contestant {
  /**
   * The entry's name in the node, not part of its stored value; settle takes it out before
   * writing.
   */
  key: string;
  room_history_id: Id;
  invite_type: string;
  /**
   * Only pending entries are queued; display marks one as dealt with.
   */
  status?: 'pending' | 'display';
}

/** By then the replacing dialog is open. */
const AGAIN_MS = 1_000;

/** Shows invitations of other hosts, one by one. */
export function createInvitations(room: LiveRoom, isBusy: () => boolean): void {
  let waiting: readonly Invitation[] = [];
  let isAsking = false;
  let close = () => {};
  room.keep({ remove: () => close() });

  // Keeps the way to close the latest dialog, so that it goes away with the room.
  function show(...opened: [Parameters<typeof PKInvitationDialog.show>[1], waits?: boolean]) {
    const dialog = PKInvitationDialog.show(room.navigator, ...opened);
    close = () => dialog.dismiss(false);
  }

  // The flag and the queue must be updated before next runs, or it would stop at once or show the
  // same invitation again.
  function settle(invitation: Invitation): void {
    isAsking = false;
    waiting = waiting.filter((other) => other !== invitation);
    const { key, ...entry } = invitation;
    FirebaseManager.sharedInstance().setPKInvite(key, { ...entry, status: 'display' });
    next();
  }

  // The flag isAsking stays set during the request, so no other invitation appears before the
  // answer.
  async function accept(invitation: Invitation): Promise<void> {
    const { user_id, room_history_id, invite_type } = invitation;
    const done = () => settle(invitation);
    try {
      const answer = { user_id, room_history_id, invite_type };
      await sendOnce(ApiClient.sharedInstance().streamPKResponseInvite, [answer]);
      done();
    } catch (error) {
      if (!room.isOpen) return;
      // The contest may have begun although the answer was lost.
      if (isBusy()) return done();
      // Errors that don't come from the server have no code and are mapped from undefined. The
      // invitation is settled when this dialog is confirmed.
      const state = errorCodeToState(error instanceof ServerError ? error.code : undefined);
      show({ state, host: invitation, onConfirm: done });
    }
  }

  function next(waits = false): void {
    const [invitation] = waiting;
    if (!invitation || isAsking || !room.isOpen) return;
    // As settle calls next again, this empties the whole queue, one entry after another.
    if (isBusy()) {
      settle(invitation);
      return;
    }
    isAsking = true;
    // The invitation is still first in waiting, so next shows the same one again.
    const askAgain = () => {
      isAsking = false;
      next(true);
    };
    show(
      {
        state: PKInvitationState.Invitation,
        host: invitation,
        onConfirm: () => void accept(invitation),
        onClose: () => settle(invitation),
        onReplaced: () => void room.after(AGAIN_MS, askAgain),
      },
      waits,
    );
  }

  room.hear({
    RadioPKInvitation(all) {
      // Sorting by key gives a fixed order: b and a are asked as a, then b. Hosts who are already
      // waiting are left out, since the node can report the same entries again.
      const added = Object.entries((all ?? {}) as Record<string, Omit<Invitation, 'key'>>)
        .sort(([a], [b]) => (a < b ? -1 : 1))
        .map(([key, entry]) => ({ ...entry, key }))
        .filter(({ status, user_id }) => status === 'pending' && !isWaiting(user_id));
      waiting = [...waiting, ...added];
      next();
    },
  });
  const isWaiting = (id: Id) => waiting.some(({ user_id }) => sameId(user_id, id));
}
