/*
 * Handles friend requests, follows, blocks and mutes between the asking member and others.
 * Requests live in world.friendRequests, and the other ties are directed relations from the asking
 * member, which handlers set or clear by name. Lists are turned into member records as the asking
 * member may see them.
 */
import type { friends as family } from '@/api/routes/friends';
import type { ApiRequest, HandlersFor } from '../http/ApiRequest';
import { memberRecord } from '../records/member';
import type { Member } from '../world/Member';
import { mayMeet } from '../world/meeting';
import { records } from './findMembers';

/**
 * Binds the viewer first, so that the result can be passed straight to map.
 */
const show =
  ({ world, me }: ApiRequest) =>
  (member: Member) =>
    memberRecord(world, me, member);

export const friends: HandlersFor<typeof family> = {
  fetchFriendRequests: (request) => {
    const { world, me, id: kind, page } = request;
    const record = show(request);
    // The id of the path is a word here: outgoing picks the requests sent, and anything else those
    // received. Filtering by the other side comes before paging, so hidden members leave no gaps
    // in a page.
    const requests = world.friendRequests
      .of(me, kind === 'outgoing' ? 'from' : 'to')
      .filter(({ from, to }) => mayMeet(world, me, from === me ? to : from));
    return page(requests).map(({ id, state, from, to }) => ({
      id,
      state,
      sender: record(from),
      receiver: record(to),
    }));
  },
  sendFriendRequest: ({ world, me, partner }) =>
    void world.friendRequests.send(me, partner('receiver_id')),
  acceptFriendRequest: ({ world, me, id }) => world.friendRequests.answer(me, id, true),
  rejectFriendRequest: ({ world, me, id }) => world.friendRequests.answer(me, id, false),

  followUser: ({ world, me, partner }) =>
    world.relations.set('follow', me, partner('other_user_id')),
  batchFollowUser: ({ world, me, list }) => {
    for (const id of list('other_user_ids')) {
      // An unknown id is passed over, so the rest of the batch is still followed.
      const member = world.members.withId(id);
      if (member) world.relations.set('follow', me, member);
    }
  },
  unfollowUser: ({ world, me, other }) => world.relations.set('follow', me, other, false),
  followList: (request) => records(request, request.world.relations.from('follow', request.me)),
  followerList: (request) => records(request, request.world.relations.to('follow', request.me)),

  blockList: (request) =>
    request.page(request.world.relations.from('block', request.me)).map(show(request)),
  blockUserV2: ({ world, me, member, device }) =>
    world.relations.set('block', me, member('blocked_user_id'), true, device),
  unblockUser: ({ world, me, other, device }) => {
    // Unblocking lifts a mute as well, so no second request is needed to hear the member again.
    for (const bar of ['block', 'mute'] as const)
      world.relations.set(bar, me, other, false, device);
  },
  addToStreamBlacklist: ({ world, me, member }) =>
    world.relations.set('mute', me, member('other_user_id')),
  muteUsers: (request) => ({
    users: request.numbers('user_ids').flatMap((id) => {
      // An unknown id becomes an empty list, which flatMap drops, so the answer may be shorter
      // than the request.
      const member = request.world.members.withId(id);
      return member ? [show(request)(member)] : [];
    }),
  }),
};
