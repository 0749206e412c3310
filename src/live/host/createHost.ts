/*
 * Keeps what members see of the host, split between the room's about slice and a standing slice
 * made here. Room events write into both, while the requests for profile, ranking and donors start
 * on creation and fill in the rest as they arrive. A handler run every second reloads the donors
 * and appends the follow hint. The returned object gives callers the standing, the loaders and two
 * ways to follow, which share one lock.
 */
import { ApiClient } from '@/api/ApiClient';
import type { RankedMember } from '@/api/replies';
import { createSlice } from '@/core/createSlice';
import type { Events } from '@/core/EventBus';
import { follow } from '@/core/follow';
import { fetchLocation } from '@/core/location';
import { quietly } from '@/core/quietly';
import { sameId } from '@/core/sameId';
import { isInLiveRoom } from '@/core/session/liveRoom';
import { serviceNow } from '@/core/time/serviceClock';
import { MINUTE } from '@/core/time/units';
import { shortName } from '@/core/wording';
import type { User } from '@/models/User';
import { setFullScreen } from '@/platform/screen';
import type { RoomNode } from '@/realtime/room/RoomNode';
import { Alerts } from '@/ui/dialogs/Alerts';
import { RadioManager } from '../room/RadioManager';
import { ignoringNull, type LiveRoom } from '../room/Room';
import { donorsOf } from './donors';

declare module '../room/Room' {
  interface RoomParts {
    hostInfo: ReturnType<typeof createHost>;
  }
}

interface Standing {
  /** The host's rank this week, or "-". */
  ranking: number | '-';
  /** The rank in this hour, or "-" once it is outdated. */
  hourRanking: number | '-';
  topThree: readonly RankedMember[];
  likesCount: number;
  streamerLevel: NonNullable<RoomNode['streamer_level']>;
}

const DONORS_SECONDS = 20;
const LIKES_MS = 1_000;
const FOLLOW_HINT_SECONDS = 60;
const HOUR_RANKING_MS = 3 * MINUTE;
const client = ApiClient.sharedInstance();

/** Everybody's view of the host: profile, ranks and top donors. */
export function createHost(room: LiveRoom) {
  const { host, isHost, about, messages } = room;
  const id = host.id ?? '';
  const standing = createSlice<Standing>({
    ranking: '-',
    hourRanking: '-',
    topThree: [],
    likesCount: 0,
    streamerLevel: {},
  });

  room.hear({
    RadioRoomTopic: ignoringNull((roomTopic) => about.change({ roomTopic })),
    RadioRoomShareUrl: (copyLink = '') => about.change({ copyLink }),
    RadioRoomBackground: ignoringNull(({ url }) => about.change({ background: url })),
    RadioRoomPanelBackground: ignoringNull((panelBackground) => about.change({ panelBackground })),
    RadioRoomUsers: ignoringNull(({ count }) => count > 0 && about.change({ userCount: count })),
    RadioRoomLikesCount: room.throttled<Events['RadioRoomLikesCount']>(
      LIKES_MS,
      ({ likesCount = 0, streamerLevel }) =>
        standing.change({ likesCount, ...(streamerLevel && { streamerLevel }) }),
    ),
    RadioHourlyRanking: ignoringNull((record) => takeHourRanking(record)),
    RadioForceLeft: (hasLeft) => hasLeft && RadioManager.hangup(),
    RadioRoomHostDisconnection(isOffline) {
      if (isHost) return;
      about.change({ hostOffline: isOffline });
      setFullScreen(isOffline);
    },
    FollowChanged({ id: changed, isFollowed }) {
      if (sameId(changed, id)) about.change({ followUI: isFollowed });
    },
    blockUserChanged(gone) {
      // The blocked user leaves the shown places at once, and the reload below then brings the
      // service's new order.
      standing.change(({ topThree }) => ({
        topThree: topThree.filter((one) => !sameId(one.id, gone)),
      }));
      quietly(loadDonors);
    },
    UserUnblocked: () => quietly(loadDonors),
  });

  // Restores the status bar after leaving an offline host.
  room.keep({ remove: () => about.get().hostOffline && setFullScreen(false) });

  let forgetHour = () => {};
  function takeHourRanking({
    current_ranking,
    timestamp,
  }: NonNullable<RoomNode['hourly_ranking']>) {
    // The age counts from the record's own time stamp, not its arrival: one made 100 s ago stays
    // for 80 s, and one 200 s old is already outdated.
    const remaining = Number(timestamp) + HOUR_RANKING_MS - serviceNow();
    // Without this, the timer of an earlier record could blank the rank that has just come in.
    forgetHour();
    // A rank of 0 is falsy and so becomes "-", as does one with no time left.
    standing.change({ hourRanking: (remaining > 0 && current_ranking) || '-' });
    forgetHour = room.after(Math.max(0, remaining), () => standing.change({ hourRanking: '-' }));
  }

  const fetchDonators = async () => (await client.fetchDonatorsRanking(id))?.users ?? [];
  // Takes a list already fetched, so a caller of fetchDonators can update the places and the
  // member's own rank without a second request.
  function sortTopThree(users: readonly RankedMember[]) {
    const { topThree, ownPlace } = donorsOf(users);
    standing.change({ topThree });
    messages.setDonatorsRanking(ownPlace);
  }
  const loadDonors = async () => sortTopThree(await fetchDonators());

  async function loadProfile(): Promise<void> {
    // A failed location lookup does not stop the profile: it becomes an empty object, and the
    // request goes out with view_from alone.
    const user = await client.fetchProfessionUser(id, {
      ...(await fetchLocation().catch(() => ({}))),
      view_from: 'star',
    });
    if (user) about.change({ user, followUI: Boolean(user.followed) });
  }
  /** This week's top earners, from which the host's rank follows. */
  async function fetchRanking(): Promise<User[]> {
    const week = { duration: 'week', sort_by_catnip: true };
    const users = (await client.fetchProfessionsRanking(week)) ?? [];
    // A host outside the list gives -1, which becomes 0 and then "-", while index 4 becomes rank
    // 5.
    const place = users.findIndex((user) => sameId(user.id, id)) + 1;
    standing.change({ ranking: place || '-' });
    return users;
  }
  // Without the profile, the list's data is used.
  void loadProfile().catch(() => about.change({ followUI: Boolean(host.followed) }));
  quietly(fetchRanking);
  quietly(loadDonors);

  // Starts as true for the host, who therefore gets no hint.
  let hasHinted = isHost;
  room.everySecond((seconds) => {
    // Falls on seconds 20, 40, 60 and so on, and is skipped until hasSentGift is set.
    if (seconds % DONORS_SECONDS === 0 && room.gifts.given.get().hasSentGift) quietly(loadDonors);
    if (hasHinted || seconds < FOLLOW_HINT_SECONDS) return;
    // Set before the follow state is looked at, so a member who follows at that moment and stops
    // later gets no hint either.
    hasHinted = true;
    const { user, followUI } = about.get();
    const { name, gender, profilePicture } = user;
    const sender = { id, name: shortName(name), gender, avatar: profilePicture?.thumb?.url };
    if (!followUI) messages.append({ type: 'FollowHint', user: sender });
  });

  let isFollowing = false;
  /** Announces new followers in the room. */
  async function setFollowed(isFollowed: boolean): Promise<void> {
    // A press while a request is pending is dropped, not queued, so two quick presses send one
    // request.
    if (isFollowing) return;
    isFollowing = true;
    try {
      await follow(id, isFollowed);
      // Set here, since an ended room gets no events.
      about.change({ followUI: isFollowed });
      if (isFollowed && isInLiveRoom()) messages.sendFollowMessage();
    } catch (error) {
      Alerts.failure(error);
    } finally {
      isFollowing = false;
    }
  }

  return {
    standing,
    fetchRanking,
    fetchDonators,
    sortTopThree,
    followHost: () => setFollowed(true),
    // Reads the state at the press and asks for its opposite, while followHost only ever follows.
    followControl: () => setFollowed(!about.get().followUI),
  };
}
