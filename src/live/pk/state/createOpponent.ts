/*
 * Connects this room to the opponent's voice channel: it enters their room at the server, then
 * joins the channel with the token received. The current visit is both state and token of
 * validity, as running steps compare themselves with it and stop when it has changed. Calling hear
 * replaces the last visit, and leave ends it, also when the room closes.
 */
import { ApiClient } from '@/api/ApiClient';
import { isRefusal } from '@/api/ServerError';
import { quietly } from '@/core/quietly';
import type { Id } from '@/core/session/state';
import { Strings } from '@/i18n/Strings';
import { CallEngine } from '@/media/calling/CallEngine';
import { Refused } from '@/platform/calling/types';
import { FirebaseManager } from '@/realtime/FirebaseManager';
import type { LiveRoom } from '../../room/Room';
import type { Contestant } from './Contest';

const PAUSE_MS = 3_000;

interface Visit {
  roomHistoryId: Id;
  roomName: string;
  /**
   * Known once the server has let us in; until then there is nothing to give back.
   */
  listenId?: Id;
  /** Settles when the room is heard, or can't be. */
  joined: Promise<void>;
}

const client = ApiClient.sharedInstance();
const engine = () => CallEngine.sharedInstance();
const database = FirebaseManager.sharedInstance();

/** Lets this room hear the opponent's during a contest. That ends with this room at the latest. */
export function createOpponent(room: LiveRoom) {
  let visit: Visit | undefined;

  const giveBack = ({ roomHistoryId, listenId }: Visit) =>
    listenId !== undefined &&
    quietly(() => client.roomHistoriesListenHistoriesLeave(roomHistoryId, listenId));

  async function join(mine: Visit): Promise<void> {
    const { roomHistoryId, roomName } = mine;
    const info = await client.roomHistoriesListenHistoriesJoin(roomHistoryId);
    // Stored before the check below, so a visit that was left during the request can still be
    // given back.
    mine.listenId = info?.listenHistory?.id;
    if (visit === mine)
      await engine().joinAgoraMultiChannel({ roomName, token: info?.agora?.token ?? '' });
  }

  /** The contest goes on meanwhile, so nothing is laid over it. */
  async function insist(mine: Visit): Promise<void> {
    let isTold = false;
    // Runs until the channel is joined, the visit is over or the answer is a refusal. Other errors
    // are tried again after three seconds, with the hint shown only the first time.
    while (visit === mine) {
      try {
        return await join(mine);
      } catch (error) {
        if (visit !== mine) return;
        if (!isTold)
          room.handleShowAppHint({ icon: 'icon_mic_off', text: Strings.opponentUnheard });
        isTold = true;
        if (isRefusal(error) || error instanceof Refused) return;
        await new Promise((resolve) => setTimeout(resolve, PAUSE_MS));
      }
    }
  }

  function leave(): void {
    const last = visit;
    if (!last) return;
    // Cleared first, which makes a running insist stop.
    visit = undefined;
    database.endPKOtherRadioRoom();
    // Waits for a join still under way; leaving earlier could be overtaken by it and the channel
    // would stay open.
    void last.joined.then(() => {
      quietly(() => engine().leaveAgoraMultiChannel(last));
      giveBack(last);
    });
  }
  room.keep({ remove: leave });

  return {
    leave,
    hear({ room_history_id, room_name }: Contestant): void {
      leave();
      // The former visit has ended by now, so without these details the contest goes on unheard.
      if (room_history_id === undefined || !room_name) return;
      const mine: Visit = {
        roomHistoryId: room_history_id,
        roomName: room_name,
        joined: Promise.resolve(),
      };
      // Must be set before insist starts, whose loop ends at once for any visit but the current
      // one.
      visit = mine;
      database.startPKOtherRadioRoom(room_history_id);
      mine.joined = insist(mine);
    },
  };
}
