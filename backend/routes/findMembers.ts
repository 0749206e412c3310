import { ENGLISH } from '@/core/session/regions';
import type { ApiRequest } from '../http/ApiRequest';
import { distance, memberRecord } from '../records/member';
import type { Member } from '../world/Member';
import {
  fits,
  isPublic,
  mayMeet,
  visibleTo,
  type Wishes,
  wishedKilometres,
} from '../world/meeting';
import type { Stream } from '../world/Streams';
import type { World } from '../world/World';

/** The smallest value first; those alike stay in their order. */
function sortedBy(members: Member[], rankOf: (member: Member) => number): Member[] {
  const ranks = new Map(members.map((member) => [member, rankOf(member)]));
  const rank = (member: Member) => ranks.get(member) ?? 0;
  return members.sort((a, b) => rank(a) - rank(b));
}

/** Whom the member would like to meet: first those in the spotlight, then those who were here last. */
export function fitting(world: World, me: Member, wishes: Wishes = me): Member[] {
  // By a clock that goes on meanwhile, residents would stand in another order on each page, and some on none.
  const now = world.clock.now();
  return sortedBy(
    visibleTo(world, me).filter((member) => isPublic(world, member) && fits(world, member, wishes)),
    (member) =>
      world.spotlights.running(member) ? Number.NEGATIVE_INFINITY : -world.lastActive(member, now),
  );
}

/** The request's wishes or, where it asks for those, the member's own for a partner. */
function filterOf({ me, has, number, numbers, flag }: ApiRequest): Wishes {
  const isOwn = flag('use_party_filter');
  const wanted = (name: 'orientation' | 'favor_age_min' | 'favor_age_max') =>
    (!isOwn && number(name)) || me[name];
  return {
    orientation: wanted('orientation'),
    favor_age_min: wanted('favor_age_min'),
    favor_age_max: wanted('favor_age_max'),
    favor_languages: has('favor_languages')
      ? numbers('favor_languages')
      : flag('use_favor_languages') || isOwn
        ? me.favor_languages
        : [],
  };
}

/** The members whom a list request asks for. */
export function foundBy(request: ApiRequest): Member[] {
  const { world, me, text, list, flag } = request;
  const goal = text('target_label').replace('all', '');
  const voices = list('voice_type');
  const wishes = filterOf(request);
  const own = fitting(world, me, wishes);
  // Where nobody speaks their language, English has to do.
  const members =
    own.length > 0 ? own : fitting(world, me, { ...wishes, favor_languages: [ENGLISH] });
  const found = members.filter(
    ({ target_label, voice_type }) =>
      (!goal || target_label === goal) && (voices.length === 0 || voices.includes(voice_type)),
  );
  const away = (member: Member) => distance(me, member) ?? Number.POSITIVE_INFINITY;
  if (flag('sort_by_distance')) return sortedBy(found, away);
  const reach = flag('use_party_filter') ? wishedKilometres(me) : Number.POSITIVE_INFINITY;
  if (reach === Number.POSITIVE_INFINITY) return found;
  // Nobody is left out for the distance: where few people live, the list would be empty.
  const isFar = (member: Member) => !world.spotlights.running(member) && away(member) > reach;
  return sortedBy(found, (member) => Number(isFar(member)));
}

/** The paid hosts whom a list request asks for. */
export function hostsFor(request: ApiRequest): Member[] {
  const subject = request.text('category');
  return foundBy(request).filter(
    ({ is_angel, angel_category }) => is_angel && (!subject || angel_category === subject),
  );
}

/** Whether the member understands a host. */
export const speaksFor = (me: Member) => (host: Member) =>
  host.languages.some((language) => me.favor_languages.includes(language));

/** The hosts whom the member understands. Where nobody speaks their language, English has to do. */
function understood(me: Member, hosts: Member[]): Member[] {
  const own = hosts.filter(speaksFor(me));
  return own.length > 0 ? own : hosts.filter(({ languages }) => languages.includes(ENGLISH));
}

/** Hosts whose live room the member may enter, by its likes or at the place that an administrator gave it. */
function hostsOnAir(world: World, me: Member): Member[] {
  const { book, clock, streams } = world;
  const rooms = streams.onAir.filter(({ host }) => mayMeet(world, me, host));
  const placeOf = ({ rank }: Stream) => (rank && rank.until > clock.now() ? rank.place : 0);
  const hosts = rooms
    .filter((room) => !placeOf(room))
    .sort((a, b) => book.likesIn(b) - book.likesIn(a))
    .map(({ host }) => host);
  for (const room of rooms.filter(placeOf).sort((a, b) => placeOf(a) - placeOf(b)))
    hosts.splice(placeOf(room) - 1, 0, room.host);
  return hosts;
}

/** One room stands above all others. */
export const pinned = ({ world, me }: ApiRequest): Member[] =>
  understood(me, hostsOnAir(world, me)).slice(0, 1);

/** The languages whose live rooms can be seen by themselves, and the number for those of all others. */
const regions = [1, 2, 3, 6, 10, 19, 26, 27];
const OTHERS = 999;

const isFrom = (host: Member, region: number) =>
  region === OTHERS
    ? !host.languages.some((language) => regions.includes(language))
    : host.languages.includes(region);

/** The live rooms that a list request asks for, by their hosts. */
export function onAir(request: ApiRequest): Member[] {
  const { world, me, flag, has, text, number } = request;
  const region = number('region_id');
  const category = text('category');
  const above = flag('exclude_pin_streamers') ? pinned(request) : [];
  const all = hostsOnAir(world, me);
  const hosts = (flag('use_favor_languages') ? understood(me, all) : all)
    .filter((host) => !above.includes(host))
    .filter((host) => !category || host.category === category)
    .filter((host) => !region || isFrom(host, region));
  // Those of one gender come first; nobody is left out for that.
  const isLater = (host: Member) => Number(Boolean(host.gender) !== flag('gender'));
  return has('gender') ? sortedBy(hosts, isLater) : hosts;
}

/** The part of a list of members that was asked for, without those whom the member has nothing to do with. */
const pageOf = ({ world, me, page }: ApiRequest, members: Member[]) =>
  page(members.filter((member) => mayMeet(world, me, member)));

export const records = (request: ApiRequest, members: Member[]) =>
  pageOf(request, members).map((member) => memberRecord(request.world, request.me, member));

/** Hosts on air, each under the subject of the live room. */
export const roomRecords = (request: ApiRequest, hosts: Member[]) =>
  pageOf(request, hosts).map((host) => ({
    ...memberRecord(request.world, request.me, host),
    category: host.category,
  }));
