// Devices write into live rooms, and this says what is taken of it: who somebody is, where they sit and what they paid is the
// service's word alone.

import { LangReward } from '@/core/session/regions';
import { LONGEST_INTRO } from '@/models/lengths';
import { MOST_LIKERS } from '@/realtime/room/memberList';
import { roomLevel } from '../../records/levels';
import type { Member } from '../../world/Member';
import { mayMeet } from '../../world/meeting';
import { type Stream, viewersIn } from '../../world/Streams';
import type { World } from '../../world/World';
import { lineBy } from '../live/lineBy';
import { seatBy, seatEmojiBy, seatsBy } from '../live/seatBy';
import type { Database } from './Database';
import { pushKey } from './pushKey';
import { compareKeys, type Json, type Path, pathOf } from './tree';
import { isBetween, type Query } from './windowOf';

/** A value that a member's device wants to write. */
interface Write {
  readonly world: World;
  readonly live: Database;
  readonly by: Member;
  readonly value: Json;
  /** The present value. */
  readonly before: Json;
}

/**
 * The value to store for one that a device has sent, often corrected by what the service knows. Nothing when its
 * member may not write there. `open` has the keys at the pattern's open places.
 */
type Take<W = Write> = (write: W, ...open: string[]) => Json | undefined;
type Rule = readonly [pattern: Path, take: Take];

const rule = (pattern: string, take: Take): Rule => [pathOf(pattern), take];

/** Enough for a host with thousands of barred members. Others have to load much of it. */
const LONGEST_RECORD = 20_000;

/** Takes what was sent as it is, if its member may write there. */
const asSent =
  <W extends Write>(mayWrite: (write: W, ...open: string[]) => boolean): Take<W> =>
  (write, ...open) =>
    JSON.stringify(write.value).length <= LONGEST_RECORD && mayWrite(write, ...open)
      ? write.value
      : undefined;

const own = asSent(({ by }, ...open) => open.at(-1) === String(by.id));
const administrator = asSent(({ by }) => by.is_admin);

interface RoomWrite extends Write {
  readonly stream: Stream;
}
const inRoom = (child: string, take: Take<RoomWrite>): Rule =>
  rule(`radio_room/*/${child}`, (write, room = '', ...open) => {
    const stream = write.world.streams.all.find(({ id }) => String(id) === room);
    return stream && take({ ...write, stream }, ...open);
  });

const isHost = ({ by, stream }: RoomWrite) => by === stream.host || by.is_admin;
const host = asSent(isHost);

/** Pictures may lie on no other server, which would learn who is in the room. */
const hostsLook = asSent<RoomWrite>((write) => {
  const addresses = JSON.stringify(write.value).match(/https?:[^"]*/g) ?? [];
  const ours = write.world.files.address('/');
  return isHost(write) && addresses.every((address) => address.startsWith(ours));
});
const hostsWords = asSent<RoomWrite>(
  (write) =>
    isHost(write) && typeof write.value === 'string' && write.value.length <= LONGEST_INTRO,
);

/** The knight's choice holds in the host's next rooms, too. */
const equipment: Take<RoomWrite> = ({ by, stream, world, value }) => {
  const knighthood = world.knights.current(stream.host);
  if (knighthood?.knight !== by) return undefined;
  knighthood.isEquipped = value === true;
  return knighthood.isEquipped;
};

/** Members add themselves to a list, and nobody else. */
const oneself: Take = ({ by, before }) =>
  [...new Set([...Object.values(Object(before)), by.id].map(String))].slice(-MOST_LIKERS);

/** How far a phone may be ahead of the service's time. */
const AHEAD_MS = 2_000;

/**
 * Nobody changes or removes a line. Devices load only the last keys, so that a line from the future would hide all
 * that follow.
 */
const line =
  (keyAt: (time: number) => string): Take<RoomWrite> =>
  ({ value, before, ...saying }, key = '') => {
    const isTimely = compareKeys(key, keyAt(saying.world.clock.now() + AHEAD_MS)) < 0;
    return before === null && isTimely ? lineBy({ ...saying, sent: Object(value) }) : undefined;
  };

const memberWrites = [
  ...['online', 'online/in', 'online/last'].map((child) =>
    rule(`users/*/${child}`, (write, id = '') => own(write, id)),
  ),
  // Devices take out what they have heard.
  rule('users/*/callEvents/*', (write, id = '') =>
    write.value === null ? own(write, id) : undefined,
  ),
];

const liveWrites = [
  inRoom('messages/*', line(pushKey)),
  inRoom('messages_v2/*', line(String)),
  inRoom('on_air', ({ value, ...change }) => seatsBy(change, value)),
  inRoom('on_air/*', ({ value, ...change }, id = '') => seatBy(change, id, value)),
  inRoom('on_air/*/sendEmoji', ({ value, ...change }, id = '') => seatEmojiBy(change, id, value)),
  // The service's own count replaces that of the device.
  inRoom('concurent_users', ({ stream }) => viewersIn(stream)),
  inRoom('concurent_user_id/*', own),
  inRoom('hasSendLikeMessageUsers', oneself),
  inRoom('streamer_level', (write) =>
    isHost(write) ? roomLevel(write.world, write.stream.host) : undefined,
  ),
  ...['topic', 'share_url', 'velmar_share_url'].map((child) => inRoom(child, hostsWords)),
  ...[
    'sticker',
    'background_image',
    'panel_background_image',
    'host_select_background',
    'room_effect',
    'show_rank_user',
    'radio_campaign',
  ].map((child) => inRoom(child, hostsLook)),
  ...[
    'streamer_mute',
    'rtm_config',
    'host_left',
    'online_state',
    'video_streaming_info',
    'comment_blacklist',
    'on_air_feature',
    'pk_invites/*',
  ].map((child) => inRoom(child, host)),
  inRoom('knight_skin_flag', equipment),
  rule('radio_comment_blacklist', administrator),
  ...['radio_comment_blacklist_by_streamer', 'radio_background'].flatMap((list) => [
    rule(`${list}/*`, own),
    rule(`${list}/*`, administrator),
  ]),
  ...Object.values(LangReward).map((region) => rule(`radio_user_custom_reward/${region}/*`, own)),
];

const writes = { member: memberWrites, configuration: [], live: liveWrites } satisfies Record<
  string,
  Rule[]
>;

export type InstanceName = keyof typeof writes;

/** The value to store at a place for one that a device has sent; nothing when no row grants it. */
export function taken(instance: InstanceName, place: Path, write: Write): Json | undefined {
  for (const [pattern, take] of writes[instance] as readonly Rule[]) {
    const fits =
      place.length === pattern.length &&
      pattern.every((key, depth) => key === '*' || key === place[depth]);
    const value = fits
      ? take(write, ...place.filter((_, depth) => pattern[depth] === '*'))
      : undefined;
    if (value !== undefined) return value;
  }
  return undefined;
}

interface Read {
  readonly world: World;
  readonly by: Member;
  /** The keys of the children that are wanted, unless all are. */
  readonly query?: Query;
}

/** Others see when a member was online. Calls that wait for the member are private. */
const memberReads = ({ world, by }: Read, [, id, child]: Path): boolean => {
  const member = world.members.withId(id);
  return member === by || Boolean(child === 'online' && member && mayMeet(world, by, member));
};

/** Of the listeners each room knows when they have come. Their devices read that, and nobody else's. */
const VISITS = 'concurent_user_id';

const liveReads = ({ world, by, query = {} }: Read, [list, id, child, visitor]: Path): boolean => {
  // Whom a host has barred is nobody else's business.
  if (list === 'radio_comment_blacklist_by_streamer') return id === String(by.id);
  if (list !== 'radio_room') return list !== undefined;
  const stream = world.streams.all.find((one) => String(one.id) === id);
  if (!stream || world.relations.areApart(by, stream.host)) return false;
  if (child === undefined) return !isBetween(query, VISITS);
  return child !== VISITS || visitor === String(by.id);
};

/** What every device loads at its start, when its member has not signed in yet. */
const open = ['radio_user_custom_reward'];

export function mayRead(
  instance: InstanceName,
  place: Path,
  { by, ...read }: Partial<Read> & Pick<Read, 'world'>,
): boolean {
  if (instance === 'configuration' || open.includes(place[0] ?? '')) return true;
  const reads = { member: memberReads, live: liveReads }[instance];
  return by !== undefined && reads({ ...read, by }, place);
}

/** A device that follows a whole live room attends it, until the result is called. */
export function attend(
  instance: InstanceName,
  [list, room, ...below]: Path,
  { attendance, streams }: World,
  member?: Member,
): () => void {
  const isRoom = instance === 'live' && list === 'radio_room' && below.length === 0;
  const stream = isRoom && streams.all.find(({ id }) => String(id) === room);
  return stream && member ? attendance.connect(stream, member) : () => {};
}
