import { createSlice } from '@/core/createSlice';
import { sameId } from '@/core/sameId';
import { type Id, session } from '@/core/session/state';
import { ignoringNull, type LiveRoom } from '../../room/Room';

/** Who may not write in a room, and whom the member does not want to read. */
export function createBarred(room: LiveRoom) {
  const barred = createSlice({
    blockList: [] as readonly Id[],
    blockListByAdmin: [] as readonly Id[],
    /** Whom the member has reported: only they see nothing more of them. */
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
