import { LangReward } from '@/core/session/regions';
import { LIKERS } from '@/realtime/room/memberList';
import { roomLevel } from '../../records/levels';
import { LONGEST_INTRO } from '../../routes/lengths';
import type { Member } from '../../world/Member';
import { type Stream, viewersIn } from '../../world/Streams';
import type { World } from '../../world/World';
import { lineBy } from '../live/lineBy';
import { seatBy, seatEmojiBy, seatsBy } from '../live/seatBy';
import type { Database } from './Database';
import { pushKey } from './pushKey';
import { compareKeys, type Json, type Path, pathOf } from './tree';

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

/** Takes what was sent as it is, if its member may write there. */
const asSent =
  <W extends Write>(mayWrite: (write: W, ...open: string[]) => boolean): Take<W> =>
  (write, ...open) =>
    mayWrite(write, ...open) ? write.value : undefined;

/** Enough for a host with thousands of barred members. Others have to load much of it. */
const LONGEST_RECORD = 20_000;
const own = asSent(
  ({ by, value }, ...open) =>
    open.at(-1) === String(by.id) && JSON.stringify(value).length <= LONGEST_RECORD,
);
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

const knight = asSent<RoomWrite>(
  ({ by, stream, world }) => world.knights.current(stream.host)?.knight === by,
);

/** Members add themselves to a list, and nobody else. */
const oneself: Take = ({ by, before }) =>
  [...new Set([...Object.values(Object(before)), by.id].map(String))].slice(-LIKERS);

/** So far may a phone be ahead of the service's time. */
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

const memberWrites = ['online', 'online/*', 'callEvents/*'].map((child) =>
  rule(`users/*/${child}`, (write, id = '') => own(write, id)),
);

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
  inRoom('knight_skin_flag', knight),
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

/** Whom a host has barred is nobody else's business. */
const secret = ['radio_comment_blacklist_by_streamer'];

/** Everybody but those whom a member has blocked sees when they were online. Calls that wait for them are private. */
export function mayRead(
  instance: InstanceName,
  [list = '', id, child]: Path,
  { members, relations }: World,
  by?: Member,
): boolean {
  if (by && id === String(by.id)) return true;
  if (instance === 'live') return list !== '' && !secret.includes(list);
  if (instance !== 'member') return true;
  const member = members.withId(id);
  return child === 'online' && !(by && member && relations.has('block', member, by));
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
