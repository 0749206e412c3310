/*
 * Describes the requests that change or list a member's ties to others. Adding a follow or a block
 * posts the other member's id as a field, while undoing it sends a delete with an id in the path.
 * `fetchFriendRequests` serves both directions: its first argument belongs to `{kind}` in the
 * path, so the `keys` function drops it and passes on just the page.
 */
import type { MemberJson } from '@/models/MemberJson';
import {
  get,
  type Id,
  keys,
  list,
  none,
  type Page,
  params,
  post,
  raw,
  rows,
  theDelete,
} from '../route';

/** Friend requests, follows, blocks and mutes. */
export const friends = {
  fetchFriendRequests: get(
    '/api/me/friend_requests/{kind}',
    keys((_kind: 'incoming' | 'outgoing', page: Page) => page),
    rows<FriendRequest>(),
  ),
  sendFriendRequest: post('/api/me/friend_requests', params<{ receiver_id: Id }>(), raw()),
  acceptFriendRequest: post('/api/me/friend_requests/{id}/accept', none, raw()),
  rejectFriendRequest: post('/api/me/friend_requests/{id}/reject', none, raw()),

  followUser: post('/api/me/followed_users/', params<{ other_user_id: Id }>(), raw()),
  batchFollowUser: post(
    '/api/me/followed_users/batch_follow',
    params<{ other_user_ids: Id[] }>(),
    raw(),
  ),
  unfollowUser: theDelete('/api/me/followed_users/{id}', none, raw()),
  followList: get('/api/me/followed_users', params<Page>(), rows<FollowedMember>()),
  followerList: get('/api/me/fans', params<Page>(), rows<FollowedMember>()),

  blockList: get('/api/me/blocked_users', params<Page>(), list('User')),
  blockUserV2: post('/api/me/blocked_users', params<{ blocked_user_id: Id }>(), raw()),
  unblockUser: theDelete('/api/me/blocked_users/{id}', none, raw()),
  /** Bars a viewer from commenting in the member's live room. */
  addToStreamBlacklist: post(
    '/api/me/blocked_users/add_to_stream_blacklist',
    params<{ other_user_id: Id }>(),
    raw(),
  ),
  muteUsers: get(
    '/api/me/mute_users',
    params<{ user_ids: readonly Id[] | null }>(),
    list('User', 'users'),
  ),
};

/**
 * One shape for incoming and outgoing requests. Both members are optional, so check the one you
 * show before reading its fields.
 */
interface FriendRequest {
  /**
   * The request's own id, as opposed to those of the two members.
   */
  id: number;
  state: string;
  receiver?: MemberJson;
  sender?: MemberJson;
}

export interface FollowedMember extends MemberJson {
  /**
   * Missing reads as false in a plain test, so a call button then stays off.
   */
  callable?: boolean;
}
