import type { Member } from '../world/Member';
import { ageOf } from '../world/meeting';
import type { World } from '../world/World';
import { clanBadge } from './clanBadge';
import { streamerInfo } from './levels';
import { memberSettings } from './memberSettings';

const visible = [
  'id',
  'name',
  'gender',
  'birthday',
  'created_at',
  'intro',
  'interests',
  'languages',
  'picture',
  'profile_picture',
  'profile_pictures',
  'voice',
  'voice_type',
  'target_label',
  'is_angel',
  'is_streamer',
  'angel_price_per_min',
  'angel_video_price_per_min',
  'allow_video_call',
  'callable',
  'category',
  'vip_badge_level',
  'g_level',
  'hide_badge',
  'is_friendly',
  'is_selected',
  'is_star_like_free',
] as const satisfies (keyof Member)[];

type Shown = Pick<Member, (typeof visible)[number]>;

/** Whoever was seen a shorter while ago counts as online. */
const ONLINE_SECONDS = 300;

/** In kilometres, when both places are known. */
export function distance(one: Member, other: Member): number | undefined {
  if (one.lat === undefined || one.lon === undefined) return undefined;
  if (other.lat === undefined || other.lon === undefined) return undefined;
  const radians = (degrees: number) => (degrees * Math.PI) / 180;
  const half = (a: number, b: number) => Math.sin(radians(a - b) / 2) ** 2;
  const arc =
    half(one.lat, other.lat) +
    Math.cos(radians(one.lat)) * Math.cos(radians(other.lat)) * half(one.lon, other.lon);
  return Math.round(12742 * Math.asin(Math.sqrt(arc)) * 10) / 10;
}

/** Nobody learns who is next door. */
function toldDistance(viewer: Member, member: Member): number | undefined {
  const kilometres = distance(viewer, member);
  return kilometres === undefined ? undefined : Math.max(1, kilometres);
}

const common = (world: World, member: Member) => {
  const stream = world.streams.of(member);
  return {
    age: ageOf(world, member),
    followers_count: world.relations.to('follow', member).length,
    clear_picture: member.picture,
    group: clanBadge(world, world.clans.of(member)),
    region_id: member.favor_languages[0],
    ...(stream && {
      peep_roomname: stream.roomname,
      peep_room_history_id: stream.id,
      room_topic: stream.title,
      room_concurrent_users: stream.audience.size,
      room_stream_room_likes_count: stream.likes,
      room_type: stream.showsVideo ? 'video' : 'call',
      share_id: stream.id,
      has_monster_chest: world.monsters.hasChest(member.favor_languages[0]),
    }),
  };
};

/** A member as another one sees it. */
export function memberRecord(world: World, viewer: Member, member: Member) {
  const { relations, clock } = world;
  const seen = world.lastActive(member);
  return {
    ...(Object.fromEntries(visible.map((key) => [key, member[key]])) as Shown),
    ...common(world, member),
    distance: toldDistance(viewer, member),
    online: clock.now() - seen < ONLINE_SECONDS * 1000,
    last_active: clock.text(seen),
    busy: world.calls.current(member)?.answeredAt !== undefined,
    can_call: member.callable,
    is_free: !member.is_angel,
    followed: relations.has('follow', viewer, member),
    liked: relations.has('like', viewer, member),
    liked_by_other: relations.has('like', member, viewer),
    is_pic_locked: member.is_pic_locked && !relations.has('unlock', viewer, member),
    pic_lock_start_at: 1,
    profile_unlock_price: member.profile_unlock_price,
    catnip: member.catnip,
  };
}

/** The signed-in member's own record, with everything that the service decides for it. */
export const ownRecord = (world: World, member: Member) => ({
  ...memberSettings(world, member),
  ...common(world, member),
  streamer_level_info: streamerInfo(world, member),
  ...member,
});
