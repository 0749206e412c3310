/*
 * Describes the requests for clans and for their chat rooms, which are addressed by separate ids.
 * Some clan paths carry the id in `{id}`; others have no placeholder and take it as a field, which
 * is what the small interfaces below are for. Writes that create or change a clan or move its coin
 * are marked `once`, while messages and stickers go out with the `queued` options.
 * `updateClanLevel` and `clanDonation` share one reply shape, so both can hand the caller the
 * treasury after the change.
 */
import type { Picture } from '@/models/Picture';
import { success } from '../replies';
import {
  get,
  type Id,
  list,
  none,
  one,
  orMaintenance,
  type Page,
  type Progress,
  params,
  post,
  put,
  queued,
  raw,
  upload,
} from '../route';

/**
 * The base for requests that name a clan by field. It is extended for members below and widened in
 * place for a donation, which sends for example `{ group_id: 7, coin: 100 }`.
 */
interface ClanOnly {
  group_id: Id;
}
/**
 * Names a clan and one member of it. Joining, leaving, approving and rejecting all take this same
 * pair, so only the path tells them apart, and a wrong entry name would still compile.
 */
interface ClanMember extends ClanOnly {
  /**
   * The member whom the request is about, which need not be the one signed in: a removal by the
   * president goes through `leaveClan` with the other member's id.
   */
  user_id: Id;
}
/**
 * Kept apart from `ClanOnly` because the chat room has its own id. Both ids have the type `Id`, so
 * the compiler catches a wrong key but not a clan's id put under this one.
 */
interface ClanRoom {
  group_room_id: Id;
}

/** The coin is the clan's treasury. */
const treasury = raw<{ success?: boolean; coin?: number }>();

/** Clans and their chat rooms. */
export const clans = {
  fetchClanGroups: get('/api/groups', params<Page & { random?: boolean }>(), list('Clan')),
  createClanGroups: post(
    '/api/groups',
    params<{ name: string; description?: string; image?: unknown }>(),
    orMaintenance(raw<boolean>('success')),
    { once: true },
  ),
  fetchClan: get('/api/groups/{id}', none, one('Clan')),
  updateClan: put('/api/groups/{id}', params<{ name?: string; description?: string }>(), success, {
    once: true,
  }),
  /** To the level that the member has seen as the next one. */
  updateClanLevel: post('/api/groups/{id}/upgrade_level', params<{ level: number }>(), treasury, {
    once: true,
  }),
  clanCoin: get('/api/groups/{id}/coin', params<{ id: Id }>(), raw<{ coin?: number }>()),
  fetchSearchClan: post('/api/groups/search', params<{ keyword: string }>(), list('Clan')),
  /** One record a member. */
  fetchClanMembers: get('/api/groups/members', params<ClanOnly>(), list('Clan')),
  fetchClanApplyList: get('/api/groups/apply_lists', params<ClanOnly>(), list('Clan')),
  requestJoinClan: post('/api/groups/join', params<ClanMember>(), success),
  /** The president removes another member the same way. */
  leaveClan: post('/api/groups/quite', params<ClanMember>(), success),
  approveClanMember: post('/api/groups/approve', params<ClanMember>(), success),
  rejectClanMember: post('/api/groups/reject', params<ClanMember>(), success),
  updateClanBadgeText: post(
    '/api/groups/update_badge_text',
    params<{ id: Id; badge_text: string }>(),
    success,
  ),
  uploadClanAvatar: upload(
    '/api/groups/upload_image',
    (fields: ClanOnly, picture: string, onProgress?: Progress) => ({ picture, fields, onProgress }),
    raw<{ asset?: Picture }>(),
  ),
  clanDonation: post('/api/groups/donate', params<ClanOnly & { coin: number }>(), treasury, {
    once: true,
  }),

  groupChatroomUnreadStatus: get(
    '/api/groups/unread_count',
    params<ClanMember>(),
    raw<{ unread_count?: number }>(),
  ),
  fetchGroupRoom: get('/api/group_rooms/histories', params<Page & ClanRoom>(), one('GroupRoom')),
  sendGroupMessage: post(
    '/api/group_rooms/message',
    params<ClanRoom & { message: string }>(),
    raw(),
    queued,
  ),
  sendStickerInGroupChatroom: post(
    '/api/group_rooms/gift',
    params<ClanRoom & { gift_id: Id }>(),
    raw(),
    queued,
  ),
  groupRoomHistoriesRead: post('/api/group_rooms/read', params<ClanRoom>(), raw()),
  blockGroupRoom: post('/api/group_rooms/block', params<ClanRoom & { block: boolean }>(), raw()),
  streamRoomShareGroup: post(
    '/api/group_rooms/share_stream_room',
    params<ClanRoom & { stream_room_id: Id }>(),
    raw(),
  ),
};
