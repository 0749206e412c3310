import { ApiClient } from '@/api/ApiClient';
import { quietly } from '@/core/quietly';
import { sameId } from '@/core/sameId';
import { sendOnce } from '@/core/sendOnce';
import { type Id, session } from '@/core/session/state';
import { liveDatabase } from '../database/databases';
import type { Place } from '../database/Place';
import { type MemberList, MOST_LIKERS, membersOf } from './memberList';
import { openRoom, roomNode } from './OpenRoom';

const add = (list: Place | undefined, id: Id, most = Number.POSITIVE_INFINITY) =>
  list?.change<MemberList>((members) => {
    const known = membersOf(members);
    return known.some((one) => sameId(one, id)) ? undefined : [...known, id].slice(-most);
  });
const remove = (list: Place, id: Id) =>
  list.change<MemberList>((members) => membersOf(members).filter((one) => !sameId(one, id)));

const everywhere = liveDatabase.child('radio_comment_blacklist');
const byHost = (hostId: Id) => liveDatabase.child('radio_comment_blacklist_by_streamer', hostId);
const mine = () => byHost(String(session.user?.id));

const client = () => ApiClient.sharedInstance();
const tellServer = (id: Id, arrive?: () => void) =>
  sendOnce(client().addToStreamBlacklist, [{ other_user_id: id }], { arrive });

/**
 * Bars a member from writing in this host's rooms, now and later. Administrators can't be barred. Rejects if any step
 * has failed, and can then be repeated. `arrive` runs if it was done after all, though the service could not be reached.
 */
export async function addUserToCommentBlackListByStreamer(
  id: Id,
  _roomId?: Id,
  isAdministrator?: boolean,
  arrive?: () => void,
): Promise<void> {
  if (isAdministrator) return;
  const room = openRoom();
  const here = room?.isHost ? room.node.child('comment_blacklist') : undefined;
  await Promise.all([tellServer(id, arrive), add(mine(), id), add(here, id)]);
}

/** Rejects if the member may still be barred. `arrive` is the same as above. */
export async function removeUserFromCommentBlackListByStreamer(
  id: Id,
  roomId?: Id,
  arrive?: () => void,
): Promise<void> {
  async function strike() {
    if (roomId !== undefined) await remove(roomNode(roomId).child('comment_blacklist'), id);
    await remove(mine(), id);
  }
  await sendOnce(client().unblockUser, [id], {
    arrive: () => quietly(() => strike().then(arrive)),
  });
  await strike();
}

/** Lets administrators bar a member from writing in all rooms. Rejects like the host's. */
export async function addUserToCommentBlackList(id: Id): Promise<void> {
  if (session.user?.isAdmin) await Promise.all([tellServer(id), add(everywhere, id)]);
}

export const fetchAngelCurrentCommentBlacklist = async (hostId: Id) =>
  (await byHost(hostId).read()) as MemberList | null;

/** Remembers that the member likes the room, so that they are not asked again. */
export function setUserIdToSendLikeMessageArray(): void {
  const id = String(session.user?.id);
  add(openRoom()?.node.child('hasSendLikeMessageUsers'), id, MOST_LIKERS);
}
