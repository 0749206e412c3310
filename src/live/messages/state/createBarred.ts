import { blocked } from '@/core/blocked';
import { createSlice } from '@/core/createSlice';
import { sameId } from '@/core/sameId';
import { type Id, session } from '@/core/session/state';
import { ignoringNull, type LiveRoom } from '../../room/Room';
import type { RoomMessage } from '../ChatLine';
import { type Hidden, hides, type People } from './hides';

/** The members barred by the host, and those hidden from this member. */
export function createBarred(room: LiveRoom) {
  const barred = createSlice({
    blockList: [] as readonly Id[],
    blockListByAdmin: [] as readonly Id[],
    hidden: { reported: [], blocked: blocked.get() } as Hidden,
  });
  room.hear({ RadioRoomCommentBlacklist: ignoringNull((lists) => barred.change(lists)) });

  const hiders: (() => void)[] = [];
  function hide(more: Partial<Hidden>): void {
    barred.change(({ hidden }) => ({ hidden: { ...hidden, ...more } }));
    for (const react of hiders) react();
  }
  // Members also block each other on profiles, in chats and on their other phones.
  const stop = blocked.watch(() => hide({ blocked: blocked.get() }));
  room.keep({ remove: () => void stop() });

  const isHidden = (message: People) => hides(barred.get().hidden, message);
  return {
    barred,
    isHidden,
    isShown: (message: RoomMessage) =>
      !isHidden(message) && !barred.get().blockList.some((id) => sameId(id, message.user?.id)),
    /** Runs when somebody is hidden: what waits or plays of them has to end. */
    onHidden: (react: () => void) => void hiders.push(react),
    /** Hides the messages of a reported member, only from this one and for this visit. */
    report: (id: Id) => hide({ reported: [...barred.get().hidden.reported, id] }),
    amBarred: () => barred.get().blockList.some((id) => sameId(id, session.user?.id)),
  };
}
