import { ApiClient } from '@/api/ApiClient';
import { retryUntilAnswered } from '@/api/retry';
import { isRefusal } from '@/api/ServerError';
import { createSlice } from '@/core/createSlice';
import { isLiveRoomShown } from '@/core/session/liveRoom';
import { serviceNow } from '@/core/time/serviceClock';
import { Strings } from '@/i18n/Strings';
import { Alerts } from '@/ui/dialogs/Alerts';
import { catalog } from '@/ui/dialogs/catalog/catalog';
import type { LiveRoom } from '../room/Room';
import { voteCounts } from './state/voteCounts';

declare module '../room/Room' {
  interface RoomParts {
    vote: ReturnType<typeof createVote>;
  }
}

interface Side {
  key?: string;
  title?: string;
  image_url?: string;
}

/** The service's record for all rooms. */
interface Vote {
  event?: string;
  event_v2?: string;
  end_at?: string;
  title?: string;
  button_name?: string;
  host_desc?: string;
  user_desc?: string;
  left_button?: Side;
  right_button?: Side;
}

const AGAIN_MS = 1_000;
const client = ApiClient.sharedInstance();
const topicOf = ({ event_v2, event }: Vote) => event_v2 ?? event ?? '';
const ticketsFor = async (vote: Vote) =>
  (await client.fetchVoteTickets({ event: topicOf(vote) }))?.remaining_tickets ?? 0;

/** The vote of a current campaign in the room's region. */
export function createVote(room: LiveRoom) {
  const state = createSlice<{ vote?: Vote }>({});
  let isOpening = false;
  let dialogs = 0;

  let newest: Vote | undefined;
  function look(): void {
    const { event, event_v2, end_at = '' } = newest ?? {};
    const { radioCampaignList } = room.campaigns.get();
    const isHere = radioCampaignList.some(({ name_id }) => [event, event_v2].includes(name_id));
    const isOver = new Date(end_at).getTime() < serviceNow();
    state.change({ vote: isHere && !isOver ? newest : undefined });
  }
  room.hear({
    RadioVote(vote) {
      newest = vote;
      look();
    },
  });
  // The campaigns may load after it, and it ends by time.
  room.everySecond(look);

  async function show(vote: Vote, tickets: number, errorHint: boolean): Promise<void> {
    dialogs += 1;
    const dialog = dialogs;
    let isAnswered = false;
    const again = () => void room.after(AGAIN_MS, () => void open(true));
    const tellCounted = () =>
      room.handleShowAppHint({ icon: 'icon_check', text: Strings.voteCounted });

    /** Counted votes have used up tickets, also when their answer was lost. Others are never cast again by themselves. */
    async function findOut(): Promise<void> {
      const left = await ticketsFor(vote);
      // By now the member may have opened the vote again, and seen how many are left.
      if (dialog !== dialogs) return;
      if (left < tickets) tellCounted();
      else if (isLiveRoomShown()) again();
    }
    async function submit(first: string | number, second: string | number): Promise<void> {
      if (isAnswered) return;
      isAnswered = true;
      const counts = voteCounts([first, second], tickets);
      if (!counts) return again();
      const sides = [vote.left_button, vote.right_button];
      const vote_for = Object.fromEntries(counts.map((count, side) => [sides[side]?.key, count]));
      try {
        await client.voteTickets({ vote_topic: topicOf(vote), vote_for });
        tellCounted();
      } catch (error) {
        if (isRefusal(error)) again();
        else await retryUntilAnswered(findOut).catch(Alerts.failure);
      }
    }
    const desc = room.isHost ? vote.host_desc : vote.user_desc;
    const options = { tickets, errorHint, submit };
    (await catalog()).liveVoteDialog(room.navigator, { ...vote, desc }, options);
  }

  /** `errorHint` tells that the last votes did not count, perhaps for lack of tickets. */
  async function open(errorHint = false): Promise<void> {
    const { vote } = state.get();
    if (!vote || isOpening) return;
    isOpening = true;
    try {
      const tickets = await ticketsFor(vote);
      if (room.isOpen) await show(vote, tickets, errorHint);
    } catch (error) {
      Alerts.failure(error);
    }
    isOpening = false;
  }
  return { ...state, open };
}
