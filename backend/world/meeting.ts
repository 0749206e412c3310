import { ageOn } from '@/core/time/birthdays';
import type { Member } from './Member';
import { outOfReach } from './refusals';
import type { Sums } from './Sums';
import type { World } from './World';
import { beginOfMonth } from './workDays';

const MEN = 1;
const WOMEN = 2;

export const ageOf = ({ clock }: Pick<World, 'clock'>, { birthday }: Member): number | undefined =>
  birthday ? ageOn(new Date(clock.now()), new Date(birthday)) : undefined;

/** For a while, or for good: the service is closed to them, and they are offered to nobody. */
export const isBanned = ({ banned_config: { is_hard_ban, is_soft_ban } = {} }: Member): boolean =>
  Boolean(is_hard_ban || is_soft_ban);

/**
 * Whether somebody may appear to the viewer, by name, face, words or voice: they have an account, and the viewer has not
 * blocked them. Every list, room and channel asks this of whom it shows.
 */
export const maySee = ({ members, relations }: World, viewer: Member, other: Member): boolean =>
  members.has(other) && !relations.has('block', viewer, other);

/** Whether somebody may stand in lists that are the same for everybody. */
export const isListed = ({ members }: World, member: Member): boolean =>
  members.has(member) && !isBanned(member);

/**
 * Whether two members may have to do with each other: the other one has an account that is not banned, and neither has
 * blocked the other. Asked by all lists from which one turns to somebody.
 */
export const mayMeet = (world: World, me: Member, other: Member): boolean =>
  maySee(world, me, other) && !world.relations.has('block', other, me) && !isBanned(other);

/** Asked by everything that brings two members together. The words are the same for whoever has blocked the other. */
export function refuseApart(world: World, me: Member, other: Member): void {
  if (!mayMeet(world, me, other)) throw outOfReach();
}

/** Members decide whether others find them. Residents always want to be found. */
export const isPublic = ({ residents }: World, member: Member): boolean =>
  residents.has(member) || Boolean(member.created_channel_at);

/** Paid hosts take calls while they are on duty, everybody else always does. */
export const takesCalls = (world: World, member: Member): boolean =>
  !member.is_angel || isPublic(world, member);

/** Whether chance may bring the two together: not without a profile, nor after a report or a ban. */
export const mayMatch = ({ relations }: World, one: Member, other: Member): boolean =>
  one !== other &&
  ![one, other].some(isBanned) &&
  other.name !== undefined &&
  !relations.has('report', one, other) &&
  !relations.has('report', other, one);

/** Everybody whom the member may meet. */
export const visibleTo = (world: World, me: Member): Member[] =>
  world.members.all.filter(
    (member) => member.name !== undefined && member !== me && mayMeet(world, me, member),
  );

const thisMonth = ({ book, clock }: World, host: Member): Sums =>
  book.between(beginOfMonth(clock.now(), host));

/**
 * Who has given a host something this month, or whenever it is asked for, as the member sees it: without those whom one
 * of the two has nothing to do with.
 */
export const supportersOf = (
  world: World,
  host: Member,
  me = host,
  sums = thisMonth(world, host),
) =>
  sums
    .supportersOf(host)
    .filter(([giver]) => mayMeet(world, host, giver) && mayMeet(world, me, giver));

/** Both, by the number of a choice. */
export const EVERYBODY = 3;
/** The ages from which members choose. The last one stands for everybody older, too. */
export const ANY_AGE = { favor_age_min: 18, favor_age_max: 55 } as const;
/** The end of the scale of distances stands for the whole world, as does none at all. */
const WHOLE_WORLD_KM = 10_000;

/** Within how many kilometres somebody wants to meet others. */
export const wishedKilometres = ({ favor_distance: km }: Pick<Member, 'favor_distance'>): number =>
  km > 0 && km < WHOLE_WORLD_KM ? km : Number.POSITIVE_INFINITY;

/** Whom somebody looks for. */
export type Wishes = Pick<
  Member,
  'orientation' | 'favor_age_min' | 'favor_age_max' | 'favor_languages'
>;

/** Whether somebody's gender is one that the member looks for. */
export const hasWantedGender = ({ gender }: Member, orientation: number): boolean =>
  orientation === MEN ? Boolean(gender) : orientation !== WOMEN || !gender;

export const fits = (world: World, member: Member, wishes: Wishes): boolean => {
  const { orientation, favor_age_min, favor_age_max, favor_languages } = wishes;
  if (!hasWantedGender(member, orientation)) return false;
  const age = ageOf(world, member) ?? favor_age_min;
  return (
    age >= favor_age_min &&
    (age <= favor_age_max || favor_age_max >= ANY_AGE.favor_age_max) &&
    (favor_languages.length === 0 || member.languages.some((id) => favor_languages.includes(id)))
  );
};
