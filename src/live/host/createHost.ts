import { ApiClient } from '@/api/ApiClient';
import type { RankedMember } from '@/api/replies';
import { createSlice } from '@/core/createSlice';
import { follow } from '@/core/follow';
import { fetchLocation } from '@/core/location';
import { quietly } from '@/core/quietly';
import { sameId } from '@/core/sameId';
import { isInLiveRoom } from '@/core/session/liveRoom';
import type { User } from '@/models/User';
import { setFullScreen } from '@/platform/screen';
import type { RoomNode } from '@/realtime/room/RoomNode';
import { MessageType } from '../messages/MessageType';
import { RadioManager } from '../room/RadioManager';
import { filled, type LiveRoom } from '../room/Room';
import { donorsOf } from './state/donors';

declare module '../room/Room' {
  interface RoomParts {
    hostInfo: ReturnType<typeof createHost>;
  }
}

interface Standing {
  /** The host's place this week, or "-". */
  ranking: number | '-';
  rankList: readonly User[];
  topThree: readonly RankedMember[];
  likesCount: number;
  streamerLevel: NonNullable<RoomNode['streamer_level']>;
}

const DONORS_SECONDS = 20;
const FOLLOW_HINT_SECONDS = 60;
const client = ApiClient.sharedInstance();

/** What everybody sees of the host: who they are, how far they have come, and who stands by them. */
export function createHost(room: LiveRoom) {
  const { host, isHost, about, messages } = room;
  const id = host.id ?? '';
  const standing = createSlice<Standing>({
    ranking: '-',
    rankList: [],
    topThree: [],
    likesCount: 0,
    streamerLevel: {},
  });

  room.hear({
    RadioRoomTopic: filled((roomTopic) => about.change({ roomTopic })),
    RadioRoomShareUrl: filled((copyLink) => about.change({ copyLink })),
    RadioRoomBackground: filled(({ url }) => about.change({ background: url })),
    RadioRoomPanelBackground: filled((panelBackground) => about.change({ panelBackground })),
    RadioRoomUsers: filled(({ count }) => count > 0 && about.change({ userCount: count })),
    RadioRoomLikesCount: filled(({ likesCount = 0, streamerLevel }) =>
      standing.change({ likesCount, ...(streamerLevel && { streamerLevel }) }),
    ),
    RadioForceLeft: (hasLeft) => hasLeft && RadioManager.hangup(),
    RadioRoomHostDisconnection(isOffline) {
      if (isHost) return;
      about.change({ hostOffline: isOffline });
      setFullScreen(isOffline);
    },
    FollowChanged({ id: changed, isFollowed }) {
      if (sameId(changed, id)) about.change({ followUI: isFollowed });
    },
  });

  const fetchDonators = async () => (await client.fetchDonatorsRanking(id))?.users ?? [];
  function sortTopThree(users: readonly RankedMember[]) {
    const { topThree, ownPlace } = donorsOf(users);
    standing.change({ topThree });
    messages.setDonatorsRanking(ownPlace);
  }
  const loadDonors = async () => sortTopThree(await fetchDonators());

  async function loadProfile(): Promise<void> {
    const user = await client.fetchProfessionUser(id, {
      ...(await fetchLocation().catch(() => ({}))),
      view_from: 'star',
    });
    if (user) about.change({ user, followUI: Boolean(user.followed) });
  }
  async function loadRanking(): Promise<void> {
    const week = { duration: 'week', sort_by_catnip: true };
    const rankList = (await client.fetchProfessionsRanking(week)) ?? [];
    const place = rankList.findIndex((user) => sameId(user.id, id)) + 1;
    standing.change({ rankList, ranking: place || '-' });
  }
  quietly(loadProfile);
  quietly(loadRanking);
  quietly(loadDonors);

  let hasHinted = isHost;
  room.everySecond((seconds) => {
    if (seconds % DONORS_SECONDS === 0 && room.gifts.given.get().hasSentGift) quietly(loadDonors);
    if (hasHinted || seconds < FOLLOW_HINT_SECONDS) return;
    hasHinted = true;
    const { user, followUI } = about.get();
    const [name] = (user.name ?? '').split(',');
    const sender = { id, name, avatar: user.profilePicture?.thumb?.url };
    if (!followUI) messages.append({ type: MessageType.FollowHint, user: sender });
  });

  return {
    standing,
    fetchDonators,
    sortTopThree,
    /** Follows the host, or no longer. The room hears of a new follower. */
    async followControl(): Promise<void> {
      const isFollowed = !about.get().followUI;
      await follow(id, isFollowed);
      if (isFollowed && isInLiveRoom()) messages.sendFollowMessage();
    },
  };
}
