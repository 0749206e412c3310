import { isBlocked } from '@/core/blocked';
import { createSlice } from '@/core/createSlice';
import { sameId } from '@/core/sameId';
import type { Id } from '@/core/session/state';
import { ModelMapper } from '@/models/ModelMapper';
import { User } from '@/models/User';
import { FirebaseManager } from '@/realtime/FirebaseManager';
import { catalog } from '@/ui/dialogs/catalog/catalog';
import { ignoringNull, type LiveRoom } from '../room/Room';

declare module '../room/Room' {
  interface RoomParts {
    knight: ReturnType<typeof createKnight>;
  }
}

/** The knight's decorations. */
interface KnightDecoration {
  background_color?: string;
  border_color?: string[];
  join_effect?: string;
  avatar_border?: string;
}

interface Guard {
  /** The highest bidder, unless the member has blocked them. */
  knight?: User;
  /** The decorations are switched on. */
  isSkinActive: boolean;
  decoration?: KnightDecoration;
}

/** The knight of the room's host, and their decorations. */
export function createKnight(room: LiveRoom) {
  const guard = createSlice<Guard>({ isSkinActive: false });
  /** The first knight seen is not announced. */
  let mayTell = false;
  let latest: User | undefined;

  async function announce(knight: User, before?: User): Promise<void> {
    const dialogs = await catalog();
    if (room.isOpen)
      dialogs.showUpdateNewGuardianKnightDialog(room.navigator, knight, before?.name);
  }

  room.hear({
    RadioRoomGuardianKnightUser(record) {
      const { knight: before } = guard.get();
      const present = record?.id ? (ModelMapper(record, User) ?? undefined) : undefined;
      const isNew = mayTell && !sameId(present?.id, latest?.id);
      const knight = isBlocked(present?.id) ? undefined : present;
      if (knight && isNew) void announce(knight, before);
      mayTell = true;
      latest = present;
      guard.change({ knight });
    },
    RadioRoomGuardianKnightSkinFlag: (flag) => guard.change({ isSkinActive: Boolean(flag) }),
    RadioRoomGuardianKnightDecoration: ignoringNull((decoration) => {
      mayTell = true;
      guard.change({ decoration: decoration as KnightDecoration });
    }),
  });

  const decorationOf = (id?: Id) => {
    const { knight, isSkinActive, decoration } = guard.get();
    return isSkinActive && knight && sameId(knight.id, id) ? decoration : undefined;
  };
  return {
    ...guard,
    /** For components that show somebody of the room. */
    useDecorationOf: (id?: Id) => guard.usePart(() => decorationOf(id)),
    /** Only for the knight. The change shows once it is in the room's node. */
    setKnightSkinFlag: (isOn: boolean) =>
      FirebaseManager.sharedInstance().setupKnightSkinFlag(isOn),
  };
}
