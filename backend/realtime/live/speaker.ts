/*
 * Builds what a live room shows of a member beside their lines: sender fields, rank among the
 * host's supporters, clan badge and worn decorations. The owned decorations are read from the
 * database under the region of the member's first favourite language, or the Chinese one when that
 * gives none. What the device said merely selects among them.
 */
import type { RewardRecord } from '@/core/decorations/LiveReward';
import { CHINESE, regionOf, servedAs } from '@/core/session/regions';
import { readOwned } from '@/realtime/decorations/readOwned';
import { clanBadge } from '../../records/clanBadge';
import type { Member } from '../../world/Member';
import { supportersOf } from '../../world/meeting';
import type { Stream } from '../../world/Streams';
import type { World } from '../../world/World';
import type { Database } from '../database/Database';
import { senderOf } from './rooms';

/** What a member must have given for a place among the first three. */
const LEAST = 300;
const PLACES = 3;

/**
 * Counts from 1, with 0 for no place, because `findIndex` gives -1 when nobody matches. The second
 * supporter with 450 cans gets 2, with 299 gets 0.
 */
const placeOf = (world: World, host: Member, member: Member): number =>
  supportersOf(world, host)
    .slice(0, PLACES)
    .findIndex(([one, catnip]) => one === member && catnip >= LEAST) + 1;

/** The decorations named by a device, if its member owns them. */
function wornOf(owned: RewardRecord, said: Readonly<Record<string, unknown>>) {
  const all = Object.values(owned).flat();
  // Hands back the owned url or undefined. Badges that come out undefined are dropped from the
  // list by the `?? []` below.
  const picture = (address: unknown) => all.find(({ url }) => url && url === address)?.url;
  // The record comes from the owned list and is matched by id, so other fields that the device
  // sent along go nowhere.
  const item = (look: unknown) => all.find(({ id }) => id === Object(look).id);
  const colours = all.flatMap(({ color }) => color ?? []);
  return {
    background: colours.find((colour) => colour === said.background),
    border: item(said.border),
    join_effect: picture(said.join_effect),
    join_effect_animation: item(said.join_effect_animation),
    user_badges: Object.values(Object(said.user_badges)).flatMap((one) => picture(one) ?? []),
    message_avatar_border: picture(said.message_avatar_border),
    panel_avatar_border: picture(said.panel_avatar_border),
    panelAvatarBorder: picture(said.panelAvatarBorder),
  };
}

/** Somebody as a live room sees them beside their lines. Their device only says which of their decorations they wear. */
export function speakerIn(
  world: World,
  live: Pick<Database, 'read'>,
  { host }: Stream,
  member: Member,
  said: object = {},
) {
  const { id, is_admin, official, favor_languages } = member;
  const clan = clanBadge(world, world.clans.of(member));
  const region = regionOf(servedAs(favor_languages[0]) ?? CHINESE);
  return {
    ...senderOf(member),
    isAdmin: is_admin,
    official,
    donatorsRanking: placeOf(world, host, member),
    groupId: clan?.id,
    groupBadge: clan?.skin_info.group_badge,
    ...wornOf(readOwned(live.read(`radio_rewards/${region}/${id}`)), { ...said }),
  };
}
