import type { Member } from '../../world/Member';
import type { Database } from '../database/Database';
import type { Json } from '../database/tree';

/** What only the service says in a live room. */
const isNotice = (type: unknown) =>
  /^(monster_|stream_room_pk_|g_ban_|Game$)|_marquee$/.test(String(type ?? ''));

/** Nobody gives themselves a rank that the service has not given them. */
const hasTrueRank = (by: Member, message: Json) => {
  const { official, isAdmin } = Object(Object(message).user);
  return (!official || Boolean(by.official)) && (!isAdmin || by.is_admin);
};

/** Who is barred still comes, follows and gives. */
const talk = ['message', 'BulletComment', 'Picture', 'store_message', 'monster'];

const isBarred = (live: Pick<Database, 'read'>, room: unknown, { id }: Member) =>
  ['radio_comment_blacklist', `radio_room/${room}/comment_blacklist`].some((list) =>
    Object.values(Object(live.read(list))).some((one) => String(one) === String(id)),
  );

/** Whether a member may send this to everybody in a live room. */
export function maySay(
  live: Pick<Database, 'read'>,
  room: unknown,
  by: Member,
  message: Json,
): boolean {
  const type = Object(message).type as unknown;
  if (isNotice(type) || !hasTrueRank(by, message)) return false;
  return !talk.includes(String(type ?? '')) || !isBarred(live, room, by);
}
