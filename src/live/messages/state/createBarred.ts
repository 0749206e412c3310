import { createSlice } from '@/core/createSlice';
import { sameId } from '@/core/sameId';
import { type Id, session } from '@/core/session/state';
import { ignoringNull, type LiveRoom } from '../../room/Room';

/** The members barred by the host, and those hidden by this member. */
export function createBarred(room: LiveRoom) {
  const barred = createSlice({
    blockList: [] as readonly Id[],
    blockListByAdmin: [] as readonly Id[],
    /** Reported members, hidden only from this one. */
    hidden: [] as readonly Id[],
  });
  room.hear({ RadioRoomCommentBlacklist: ignoringNull((lists) => barred.change(lists)) });

  return {
    barred,
    isBarred(id?: Id): boolean {
      const { blockList, hidden } = barred.get();
      return [...blockList, ...hidden].some((one) => sameId(one, id));
    },
    amBarred: () => barred.get().blockList.some((id) => sameId(id, session.user?.id)),
  };
}
