import { SECOND } from '@/core/time/units';
import { kilometresBetween, knownPlace, type Place } from '../../world/distance';
import type { Member } from '../../world/Member';
import {
  fits,
  hasWantedGender,
  mayMatch,
  mayMeet,
  visibleTo,
  type Wishes,
  wishedKilometres,
} from '../../world/meeting';
import type { World } from '../../world/World';

/** A member's search for a partner. */
export interface Search {
  readonly member: Member;
  readonly since: number;
  /** Partners are sought around it: where the member is, or a place that they have chosen on the map. */
  readonly place?: Place;
  /** They have chosen it. */
  readonly isElsewhere?: boolean;
  /** Paid to be served next. */
  isFast?: boolean;
  /** What the member wants in place of their usual filter, which has found nobody. */
  instead?: Partial<Wishes>;
}

/** Whoever has chosen a city wants to meet people there, however near they are to its middle. */
const CITY_KM = 100;
/** For so long only those near enough will do; then anybody, so that nobody waits for ever. */
const CHOOSY_MS = 20 * SECOND;

function reachOf({ clock }: World, { member, since, isElsewhere }: Search): number {
  if (clock.now() - since >= CHOOSY_MS) return Number.POSITIVE_INFINITY;
  const wished = wishedKilometres(member);
  return isElsewhere && wished === Number.POSITIVE_INFINITY ? CITY_KM : wished;
}

/** The languages of the filter are those of lists: a talk needs none in common. */
function suits(world: World, other: Member, { member, instead }: Search): boolean {
  const { orientation, favor_age_min, favor_age_max } = member;
  const wishes = { orientation, favor_age_min, favor_age_max, ...instead };
  return fits(world, other, { ...wishes, favor_languages: [] });
}

const mayLike = ({ member, instead }: Search, other: Search) =>
  hasWantedGender(other.member, instead?.orientation ?? member.orientation);

const kilometres = (place?: Place, other?: Place) =>
  place && other ? kilometresBetween(place, other) : Number.POSITIVE_INFINITY;

/** Whether chance may bring the two together. Everybody who waits is checked, so the slowest check comes last. */
const mayPair = (world: World, one: Search, other: Search) =>
  suits(world, other.member, one) &&
  suits(world, one.member, other) &&
  mayMeet(world, one.member, other.member) &&
  mayMatch(world, one.member, other.member);

/** Who comes first for a search: those who have paid for it, then the nearest, then those who have waited longest. */
function firstFor(world: World, search: Search, line: readonly Search[]): Search | undefined {
  const reach = reachOf(world, search);
  let first: Search | undefined;
  let nearest = Number.POSITIVE_INFINITY;
  for (const other of line) {
    // Those who have paid stand before all others, and whoever has said no place is as near to one as to another.
    if (first && (!search.place || (first.isFast && !other.isFast))) break;
    // The quickest check, which most of a long line may fail, comes first.
    if (!mayLike(search, other) || !mayLike(other, search)) continue;
    const away = kilometres(search.place, other.place);
    const isNearer = !first || away < nearest;
    if (!isNearer || away > reach || away > reachOf(world, other)) continue;
    if (!mayPair(world, search, other)) continue;
    first = other;
    nearest = away;
  }
  return first;
}

/** The partner among those who wait. Whoever has somebody nearer is left to them, whose own search is about to find them. */
export function partnerAmong(
  line: readonly Search[],
  world: World,
  search: Search,
): Search | undefined {
  const partner = firstFor(world, search, line);
  return partner && firstFor(world, partner, line) === search ? partner : undefined;
}

/** Residents who would come. Their own wishes are those of somebody who is there for everybody. */
const residentsFor = (world: World, search: Search): Member[] =>
  visibleTo(world, search.member).filter(
    (other) =>
      world.residents.has(other) &&
      suits(world, other, search) &&
      mayMatch(world, search.member, other),
  );

/** The resident who comes when nobody waits: of the same language, met least often, and the nearest of those. */
export function residentFor(world: World, search: Search): Member | undefined {
  const { member, place } = search;
  const reach = reachOf(world, search);
  const away = (other: Member) => kilometres(place, knownPlace(other));
  const met = (other: Member) =>
    world.mates.all.filter(({ members }) => members.includes(member) && members.includes(other))
      .length;
  const isNative = ({ languages: [tongue = 0] }: Member) =>
    Number(member.languages.includes(tongue));
  return residentsFor(world, search)
    .filter((other) => away(other) <= reach)
    .sort((a, b) => isNative(b) - isNative(a) || met(a) - met(b) || away(a) - away(b))[0];
}

/** Whether anybody who is there would be a partner, sooner or later. */
export const hasPartner = (world: World, search: Search, line: readonly Search[]): boolean =>
  residentsFor(world, search).length > 0 || line.some((other) => mayPair(world, search, other));
