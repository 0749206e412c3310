import { liveMessage } from '@/realtime/liveMessages';
import type { Member } from '../../world/Member';
import type { Database } from '../database/Database';
import type { Json } from '../database/tree';

/** Nobody gives themselves a rank that the service has not given them. */
const hasTrueRank = (by: Member, message: Json) => {
  const { official, isAdmin } = Object(Object(message).user);
  return (!official || Boolean(by.official)) && (!isAdmin || by.is_admin);
};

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
  const from = liveMessage(Object(message).type)?.from;
  const isTheirs = from === 'anybody' || (from === 'member' && !isBarred(live, room, by));
  return isTheirs && hasTrueRank(by, message);
}
