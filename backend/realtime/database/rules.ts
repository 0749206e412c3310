import type { Member } from '../../world/Member';
import { type Json, type Path, pathOf } from './tree';

interface Write {
  readonly by: Member;
  /** The keys that stand at the pattern's open places. */
  readonly open: string[];
  /** It goes to the pattern's place itself and not to a part of what stands there. */
  readonly isWhole: boolean;
  readonly value: Json;
  /** What stands there now. */
  readonly before: () => Json;
  readonly isHost: (room: string) => boolean;
  /** Guards the host there. */
  readonly isKnight: (room: string) => boolean;
  readonly maySay: (room: string, message: Json) => boolean;
}

type Rule = readonly [pattern: Path, allows: (write: Write) => boolean];

const rule = (pattern: string, allows: Rule[1]): Rule => [pathOf(pattern), allows];

const anyone = () => true;
const administrator = ({ by }: Write) => by.is_admin;
const own = ({ by, open }: Write) => open.at(-1) === String(by.id);
const host = ({ by, open: [room = ''], isHost }: Write) => by.is_admin || isHost(room);

const speakerOf = (message: Json) => Object(Object(message).user).id as unknown;

const seatTypes = ['on_mic', 'mute'];
/** Members ask for a seat and leave it. They sit down only where the host has let them. */
const ownSeat = (write: Write) => {
  const { value, before, isWhole } = write;
  const sits = seatTypes.includes(Object(value).type);
  const mayStay = [...seatTypes, 'get_ticket'].includes(Object(before()).type);
  return own(write) && isWhole && (!sits || mayStay);
};

const knight = ({ open: [room = ''], isKnight }: Write) => isKnight(room);

/** Nobody speaks in another member's name, nor changes or removes what others have said. */
const signed = ({ by, value, before, isWhole, open: [room = ''], maySay }: Write) => {
  if (value !== null && !maySay(room, value)) return false;
  const isOwn = (message: Json) => String(speakerOf(message)) === String(by.id);
  const there = before();
  return (
    isWhole && (speakerOf(value) === undefined || isOwn(value)) && (there === null || isOwn(there))
  );
};

const memberWrites = [rule('users/*', own)];

const liveWrites = [
  ...['concurent_users', 'hasSendLikeMessageUsers', 'on_mic', 'gift_info'].map((child) =>
    rule(`radio_room/*/${child}`, anyone),
  ),
  rule('radio_room/*/concurent_user_id/*', own),
  rule('radio_room/*/on_air/*', ownSeat),
  rule('radio_room/*/on_air/*/sendEmoji', own),
  ...['messages', 'messages_v2'].map((stream) => rule(`radio_room/*/${stream}/*`, signed)),
  ...[
    ...['topic', 'sticker', 'background_image', 'panel_background_image', 'host_select_background'],
    ...['streamer_mute', 'streamer_level', 'share_url', 'velmar_share_url', 'rtm_config'],
    ...['host_left', 'online_state', 'video_streaming_info', 'comment_blacklist', 'radio_campaign'],
    ...['room_effect', 'show_rank_user', 'icebreakers', 'intro_message'],
    ...['on_air_feature', 'on_air', 'pk_invites'],
  ].map((child) => rule(`radio_room/*/${child}`, host)),
  ...['initialMainGift', 'initialOtherGift'].map((count) =>
    rule(`radio_room/*/pk_info/${count}`, host),
  ),
  rule('radio_room/*/knight_skin_flag', knight),
  rule('radio_comment_blacklist', administrator),
  ...['radio_comment_blacklist_by_streamer', 'radio_background'].flatMap((list) => [
    rule(`${list}/*`, own),
    rule(`${list}/*`, administrator),
  ]),
  rule('radio_user_custom_reward/*/*', own),
];

const writes = { member: memberWrites, configuration: [], live: liveWrites } satisfies Record<
  string,
  Rule[]
>;

export type InstanceName = keyof typeof writes;

/** A write is allowed when any row grants it at the place itself or above. */
export function mayWrite(
  instance: InstanceName,
  place: Path,
  write: Omit<Write, 'open' | 'isWhole'>,
): boolean {
  return writes[instance].some(([pattern, allows]) => {
    const open = place.filter((_, depth) => pattern[depth] === '*');
    const fits =
      place.length >= pattern.length &&
      pattern.every((key, depth) => key === '*' || key === place[depth]);
    return fits && allows({ ...write, open, isWhole: place.length === pattern.length });
  });
}

/** Everybody may see when a member was online; the calls that wait for a member are private. */
export function mayRead(instance: InstanceName, [, member, child]: Path, by?: Member): boolean {
  return (
    instance !== 'member' || child === 'online' || (by !== undefined && member === String(by.id))
  );
}
