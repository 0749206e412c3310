/*
 * Describes a clan to one viewer: its badge, president, members, activity and table of levels.
 * What the viewer gets depends on maySee, which decides about the president's name and, through
 * rosterFor, about the members listed. members_count still counts everybody in the clan's room, so
 * it can be higher than the length of the list.
 */
import type { Clan } from '../world/Clans';
import { CLAN_MEMBERS, clanLevels } from '../world/clanRules';
import type { Member } from '../world/Member';
import { maySee } from '../world/meeting';
import type { World } from '../world/World';
import { clanBadge } from './clanBadge';

/**
 * The president is recognised by identity, so clan.president and the entry in room.members have to
 * be the same object.
 */
export const clanMemberRecord = ({ clans }: World, clan: Clan, member: Member) => ({
  id: member.id,
  user_id: member.id,
  group_id: clan.id,
  name: member.name,
  gender: member.gender,
  picture: member.picture,
  role: clan.president === member ? 'president' : 'normal',
  activity_amount: clans.activityOf(clan, member),
});

/** Who belongs to it, as the member sees it. The president has to see everybody. */
export const rosterFor = (world: World, { president, room }: Clan, viewer: Member): Member[] =>
  room.members.filter((member) => president === viewer || maySee(world, viewer, member));

/**
 * Levels count from 1 while the array counts from 0: the first entry of clanLevels becomes level
 * '1'.
 */
export const clanRecord = (world: World, clan: Clan, viewer: Member) => ({
  ...clanBadge(world, clan),
  description: clan.description,
  badge_text: clan.badgeText,
  owner_name: maySee(world, viewer, clan.president) ? clan.president.name : undefined,
  user_id: clan.president.id,
  group_room: {
    id: clan.room.id,
    is_group_room: true,
    name: clan.name,
    group_picture: clan.picture,
  },
  activity_amount: world.clans.activity(clan),
  members: rosterFor(world, clan, viewer).map((member) => clanMemberRecord(world, clan, member)),
  members_count: clan.room.members.length,
  members_limit: CLAN_MEMBERS,
  group_level_info: clanLevels.map(({ activity }, i) => ({
    level: String(i + 1),
    required_exp: activity,
  })),
  created_at: world.clock.text(clan.createdAt),
});
