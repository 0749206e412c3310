import { LONGEST_CHOICE } from '@/models/lengths';
import { isLine, liveMessage, type MemberMessage, maySend } from '@/realtime/liveMessages';
import { ownRecord } from '../../records/member';
import type { Member } from '../../world/Member';
import { isKnownIn, type Stream } from '../../world/Streams';
import type { World } from '../../world/World';
import type { Database } from '../database/Database';
import { speakerIn } from './speaker';

/** A device's message to everybody in a live room. */
interface Saying {
  readonly world: World;
  readonly live: Pick<Database, 'read'>;
  readonly stream: Stream;
  readonly by: Member;
  readonly sent: Readonly<Record<string, unknown>>;
}

const leads = ({ by, stream }: Saying) => by === stream.host || by.is_admin;

export const isBarred = (live: Pick<Database, 'read'>, { id }: Stream, member: Member): boolean =>
  ['radio_comment_blacklist', `radio_room/${id}/comment_blacklist`].some((list) =>
    Object.values(Object(live.read(list))).some((one) => String(one) === String(member.id)),
  );

const nothing = () => ({});
const words = (saying: Saying) => {
  const { text } = saying.sent;
  return isLine(text, { leads: leads(saying) }) ? { text } : undefined;
};
/** Shows what was paid for, as the service knows it. */
const paid = ({ world, stream, by, sent }: Saying) => world.streams.showPayment(stream, by, sent);

/** The true content of each kind of message; nothing for one that members may not send so. */
const contents: { readonly [T in MemberMessage]: (saying: Saying) => object | undefined } = {
  message: words,
  store_message: words,
  Picture({ world, by, sent: { message_picture_url: address } }) {
    const isOurs = typeof address === 'string' && address.startsWith(world.files.address('/'));
    const hasRight = by.is_admin || ownRecord(world, by).enable_livestream_upload_pic;
    return isOurs && hasRight ? { message_picture_url: address } : undefined;
  },
  // Some come incognito.
  join: ({ by }) => (by.hide_join_message ? undefined : {}),
  like_this: nothing,
  follow: ({ world, stream, by }) =>
    world.relations.has('follow', by, stream.host) ? {} : undefined,
  gift: paid,
  BulletComment: paid,
  monster(saying) {
    const said = words(saying);
    const blow = said && paid(saying);
    return blow && { ...said, ...blow };
  },
};

/**
 * The line that a room gets of what a device has sent: in its own member's name, and with nothing that only the device
 * says. Nothing when its member may not say it there.
 */
export function lineBy(saying: Saying): object | undefined {
  const { world, live, stream, by, sent } = saying;
  const { type, messageUUID, user } = sent;
  const kind = liveMessage(type);
  const stamp = String(messageUUID);
  const isSigned =
    String(Object(user).id) === String(by.id) &&
    stamp.startsWith(`${by.id}-`) &&
    stamp.length <= LONGEST_CHOICE;
  if (!kind || stream.endedAt || !isKnownIn(stream, by) || !isSigned) return undefined;
  if (!maySend(kind, { leads: leads(saying), isBarred: isBarred(live, stream, by) }))
    return undefined;
  const content = contents[type as MemberMessage](saying);
  if (!content) return undefined;
  const speaker = speakerIn(world, live, stream, by, Object(user));
  const hidesLevel = by.hide_badge && type !== 'BulletComment';
  return {
    type,
    room_id: stream.id,
    messageUUID: stamp,
    ...content,
    user: hidesLevel ? { ...speaker, vipBadgeLevel: 0 } : speaker,
  };
}
