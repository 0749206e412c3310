/*
 * Serves clans: finding and founding them, leading them, joining, giving and talking in their
 * rooms. Each handler first settles which clan or room is meant and whether the member may act on
 * it, then leaves membership, levels and gifts to `world.clans`. Description, badge text and
 * picture are written to the clan directly. Talk goes through the room to the helpers from
 * `conversation`, and records are built for the member who asks.
 */
import type { clans as family } from '@/api/routes/clans';
import { shuffled } from '@/core/shuffled';
import { LONGEST_BADGE, LONGEST_INTRO, LONGEST_NAME, SHORTEST_BADGE } from '@/models/lengths';
import type { ApiRequest, HandlersFor } from '../http/ApiRequest';
import { clanMemberRecord, clanRecord, rosterFor } from '../records/clan';
import { senderRecord } from '../records/entry';
import type { Clan } from '../world/Clans';
import { mayMeet, maySee } from '../world/meeting';
import { Refusal } from '../world/Refusal';
import type { Room } from '../world/Rooms';
import { unreadBy } from '../world/reading';
import { mute, pageOf, shareStream, writeSticker, writeText } from './conversation';

const SUGGESTED = 6;

/**
 * Doesn't ask whether the member belongs to the clan or leads it. A handler that cares must check
 * by itself, as `fetchClanApplyList` does, or use `ledClan`.
 */
const clanOf = ({ world, text }: ApiRequest): Clan => world.clans.withId(text('group_id'));

/** The clan that the member leads; anybody else is refused. */
const ledClan = ({ world, me, text, id }: ApiRequest): Clan =>
  world.clans.ledBy(me, id || text('group_id') || text('id'));

/** Clans that the member may find. Whoever has blocked them would never let them in. */
const openClans = ({ world, me }: ApiRequest): Clan[] =>
  world.clans.all.filter(({ president }) => mayMeet(world, me, president));

/**
 * Takes the id of the room, not of the clan, and looks it up on behalf of the member.
 */
const room = ({ world, me, text }: ApiRequest): Room => world.rooms.of(me, text('group_room_id'));

export const clans: HandlersFor<typeof family> = {
  fetchClanGroups: (request) => {
    const { world, me, page, flag } = request;
    const open = openClans(request);
    // A random choice is at most SUGGESTED clans in a new order each time, so it has no pages.
    // Both ways start from the open clans.
    const chosen = flag('random') ? shuffled(open).slice(0, SUGGESTED) : page(open);
    return chosen.map((clan) => clanRecord(world, clan, me));
  },
  createClanGroups: ({ world, me, text, number }) => {
    // Looked up among the member's own pictures, so an id that isn't there founds the clan without
    // a picture.
    const picture = world.files.picturesOf(me).get(number('image'));
    const name = text('name', LONGEST_NAME);
    const clan = { name, description: text('description', LONGEST_INTRO), picture };
    return { success: Boolean(world.clans.found(me, clan)) };
  },
  fetchClan: ({ world, me, id }) => clanRecord(world, world.clans.withId(id), me),
  updateClan: (request) => {
    const clan = ledClan(request);
    const { world, has, text } = request;
    // Both texts are read before anything changes, so a throw while reading the description can't
    // leave the clan with only its name changed.
    const name = text('name', LONGEST_NAME);
    const description = text('description', LONGEST_INTRO);
    if (has('name')) world.clans.rename(clan, name);
    // Asks for presence, not content: an empty description clears the old one, while a missing one
    // leaves it.
    if (has('description')) clan.description = description;
    return { success: true };
  },
  updateClanLevel: (request) => {
    const clan = ledClan(request);
    // A level of 0 is passed on as undefined, so `raise` is called without a level and not with
    // level 0.
    request.world.clans.raise(clan, request.number('level') || undefined);
    return { success: true, coin: clan.coin };
  },
  clanCoin: ({ world, id }) => ({ coin: world.clans.withId(id).coin }),
  fetchSearchClan: (request) => {
    const keyword = request.text('keyword').toLowerCase();
    // An id must match as a whole, a name only in part and in either case: "12" finds clan 12 and
    // a clan named "Route 12", but not clan 112 by its id. An empty keyword is part of every name
    // and so finds all open clans.
    return openClans(request)
      .filter(({ id, name }) => String(id) === keyword || name.toLowerCase().includes(keyword))
      .map((clan) => clanRecord(request.world, clan, request.me));
  },
  fetchClanMembers: (request) => {
    const clan = clanOf(request);
    return rosterFor(request.world, clan, request.me).map((member) =>
      clanMemberRecord(request.world, clan, member),
    );
  },
  fetchClanApplyList: (request) => {
    const { world, me } = request;
    const clan = clanOf(request);
    // Only the president sees who has applied. Applicants don't learn that the president has blocked them.
    if (clan.president !== me) return [];
    return [...clan.applicants]
      .filter((member) => mayMeet(world, me, member))
      .map((member) => clanMemberRecord(world, clan, member));
  },
  requestJoinClan: (request) => {
    request.world.clans.apply(clanOf(request), request.me);
    return { success: true };
  },
  leaveClan: (request) => {
    const { world, me, member, has } = request;
    // Leaving and removing share this route. Without `user_id`, or with the member's own, the
    // member leaves the clan that was named. Any other id is a removal, and that takes the
    // president.
    const leaving = has('user_id') ? member('user_id') : me;
    const clan = leaving === me ? clanOf(request) : ledClan(request);
    world.clans.leave(clan, leaving);
    return { success: true };
  },
  approveClanMember: (request) => {
    request.world.clans.accept(ledClan(request), request.partner('user_id'));
    return { success: true };
  },
  rejectClanMember: (request) => {
    request.world.clans.reject(ledClan(request), request.member('user_id'));
    return { success: true };
  },
  updateClanBadgeText: (request) => {
    const clan = ledClan(request);
    const text = request.text('badge_text', LONGEST_BADGE);
    // The length counts UTF-16 units, so many a single emoji already counts as two.
    if (text.length < SHORTEST_BADGE) {
      throw new Refusal({
        en: `Please use at least ${SHORTEST_BADGE} characters.`,
        zh: `至少要 ${SHORTEST_BADGE} 個字。`,
        ko: `${SHORTEST_BADGE}자 이상 써 주세요.`,
      });
    }
    clan.badgeText = text;
    return { success: true };
  },
  uploadClanAvatar: (request) => {
    const clan = ledClan(request);
    clan.picture = request.world.files.review(request.me, request.file);
    return { asset: clan.picture };
  },
  clanDonation: (request) => {
    const { world, me, number } = request;
    const clan = clanOf(request);
    world.clans.donate(clan, me, number('coin'));
    // These are the clan's cans after the gift, not the giver's.
    return { success: true, coin: clan.coin };
  },

  // Asked with the id of the clan, while the room handlers below are asked with the id of the
  // room.
  groupChatroomUnreadStatus: (request) => ({
    unread_count: unreadBy(request.world, request.me, clanOf(request).room),
  }),
  fetchGroupRoom: (request) => {
    const { world, me } = request;
    const clanRoom = room(request);
    // The member's own clan, needed for what the records say of the others. Without one they get
    // plain sender records. Those whom the member may not see are left out, and the state "block"
    // means that the member is in the room's `muted` set.
    const clan = world.clans.of(me);
    return {
      id: clanRoom.id,
      me: senderRecord(me),
      others: clanRoom.members
        .filter((member) => member !== me && maySee(world, me, member))
        .map((member) => (clan ? clanMemberRecord(world, clan, member) : senderRecord(member))),
      state: clanRoom.muted.has(me) ? 'block' : 'normal',
      histories: pageOf(request, clanRoom),
    };
  },
  // This and the handlers below differ only in what they do with the room: `room` finds it anew
  // for each request, so none of them acts on a room id without that lookup.
  sendGroupMessage: (request) => writeText(request, room(request)),
  sendStickerInGroupChatroom: (request) => writeSticker(request, room(request)),
  groupRoomHistoriesRead: (request) => request.world.rooms.markRead(room(request), request.me),
  blockGroupRoom: (request) => mute(request, room(request)),
  streamRoomShareGroup: (request) => shareStream(request, room(request)),
};
