import { kilometresBetween, knownPlace, radians } from '../world/distance';
import type { Member } from '../world/Member';
import { ageOf, takesCalls } from '../world/meeting';
import { viewersIn } from '../world/Streams';
import { streamerInfo } from '../world/streamerLevel';
import type { World } from '../world/World';
import { clanBadge } from './clanBadge';
import { memberSettings } from './memberSettings';
import { streamBadge } from './streamBadge';

const visible = [
  'id',
  'name',
  'gender',
  'created_at',
  'intro',
  'interests',
  'languages',
  'picture',
  'profile_picture',
  'voice',
  'voice_type',
  'target_label',
  'is_angel',
  'is_streamer',
  'is_royal_room',
  'angel_price_per_min',
  'angel_video_price_per_min',
  'allow_video_call',
  'vip_badge_level',
  'g_level',
  'hide_badge',
  'is_friendly',
  'is_selected',
  'is_star_like_free',
  'is_reality_identify',
  'safe_mode',
] as const satisfies (keyof Member)[];

type Shown = Pick<Member, (typeof visible)[number]>;

/** Members seen more recently count as online. */
const ONLINE_SECONDS = 300;

/** A degree of latitude has 111 kilometres, and one of longitude has fewer the nearer the poles are. */
const STEP = 0.01;
const toStep = (degrees: number, step: number) => Math.round(degrees / step) * step;

/**
 * In kilometres, when both places are known. The other one's is rounded to about a kilometre: many exact
 * distances would tell where somebody lives.
 */
export function distance(one: Member, other: Member): number | undefined {
  const [here, there] = [knownPlace(one), knownPlace(other)];
  if (!here || !there) return undefined;
  const lat = toStep(there.lat, STEP);
  const lon = toStep(there.lon, STEP / Math.max(STEP, Math.cos(radians(lat))));
  return Math.round(kilometresBetween(here, { lat, lon }) * 10) / 10;
}

/** At least 1, to hide neighbours. */
function toldDistance(viewer: Member, member: Member): number | undefined {
  const kilometres = distance(viewer, member);
  return kilometres === undefined ? undefined : Math.max(1, kilometres);
}

/** Who gives a host something on their birthday needs the day. In which year they were born is nobody's business. */
const yearless = (birthday?: string) => birthday?.replace(/^\d+/, '0000');

const onAir = (world: World, member: Member) => {
  const stream = world.streams.of(member);
  return (
    stream && {
      birthday: yearless(member.birthday),
      peep_roomname: stream.roomname,
      peep_room_history_id: stream.id,
      room_topic: stream.title,
      room_concurrent_users: viewersIn(stream),
      room_stream_room_likes_count: world.book.likesIn(stream),
      room_type: stream.showsVideo ? 'video' : 'call',
      has_monster_chest: world.monsters.hasChest(member.favor_languages[0]),
      has_red_envelope: stream.envelopes.some(({ portions }) => portions.length > 0),
      continuous_stream_badge_info: streamBadge(world, member),
    }
  );
};

const common = (world: World, member: Member) => ({
  age: ageOf(world, member),
  followers_count: world.relations.to('follow', member).length,
  clear_picture: member.picture,
  group: clanBadge(world, world.clans.of(member)),
  region_id: member.favor_languages[0],
  catnip: world.book.catnipOf(member),
  callable: takesCalls(world, member),
});

/** Where the member is and what they do now. */
function presence(world: World, viewer: Member, member: Member) {
  const { clock, calls } = world;
  const seen = world.lastActive(member);
  return {
    ...onAir(world, member),
    distance: toldDistance(viewer, member),
    online: clock.now() - seen < ONLINE_SECONDS * 1000,
    last_active: clock.text(seen),
    busy: calls.current(member)?.answeredAt !== undefined,
  };
}

/** Everybody sees the first picture, the face. Addresses of locked ones go only to those who may see them. */
function picturesFor({ files }: World, viewer: Member, member: Member, isLocked: boolean) {
  const { profile_pictures, pic_lock_start_at: start = 1 } = member;
  const isVeiled = isLocked && !viewer.is_admin && !viewer.membership.is_star_premium;
  return profile_pictures.map((picture, i) =>
    isVeiled && i + 1 >= start ? files.veiled : picture,
  );
}

/** A member as another one sees it. */
export function memberRecord(world: World, viewer: Member, member: Member) {
  const { members, relations } = world;
  const isThere = members.has(member) && !relations.has('block', member, viewer);
  const is_pic_locked =
    member.is_pic_locked && viewer !== member && !relations.has('unlock', viewer, member);
  return {
    ...(Object.fromEntries(visible.map((key) => [key, member[key]])) as Shown),
    ...common(world, member),
    ...(isThere && presence(world, viewer, member)),
    ...(viewer === member && { birthday: member.birthday }),
    profile_pictures: picturesFor(world, viewer, member, is_pic_locked),
    can_call: takesCalls(world, member),
    category: member.angel_category,
    is_free: !member.is_angel,
    followed: relations.has('follow', viewer, member),
    liked: relations.has('like', viewer, member),
    liked_by_other: relations.has('like', member, viewer),
    is_pic_locked,
    pic_lock_start_at: member.pic_lock_start_at ?? 1,
    profile_unlock_price: member.profile_unlock_price,
  };
}

/** The signed-in member's own record, with everything that the service decides for it. */
export const ownRecord = (world: World, member: Member) => ({
  ...memberSettings(world, member),
  ...common(world, member),
  ...onAir(world, member),
  streamer_level_info: streamerInfo(world, member),
  ...member,
});
