import type { RoomNode } from '@/realtime/room/RoomNode';

export interface Chest {
  monsterId: string;
  /** From when on it can be grabbed, and when it closes. */
  startsAt: number;
  endsAt: number;
}

/** Members see a chest so long before it opens. */
const NEAR_MS = 180_000;

/** The next monster's chest, or a new one of the same, is another one. */
export const nameOf = ({ monsterId, startsAt }: Chest) => `${monsterId} ${startsAt}`;

export const isOpen = ({ startsAt }: Chest, now: number) => startsAt <= now;

interface Around {
  now: number;
  /** The names of those that the member has had. */
  grabbed: ReadonlySet<string>;
  /** Whose death the member has seen: they needn't wait to see what it has left. */
  fallen?: string;
  /** The monster that is here now. */
  here?: string;
}

/** The chest to be shown: of those that are not over, the one that closes first. */
export const chestOf = (
  chests: RoomNode['monster_chest'],
  { now, grabbed, fallen, here }: Around,
): Chest | undefined =>
  Object.entries(chests ?? {})
    .map(([monsterId, chest]) => ({
      monsterId,
      startsAt: Date.parse(String(chest?.start_at)),
      endsAt: Date.parse(String(chest?.end_at)),
    }))
    .filter((chest) => {
      const isNear = chest.startsAt - now <= NEAR_MS || chest.monsterId === fallen;
      const isLeft = isNear && chest.monsterId !== here;
      return isLeft && chest.endsAt > now && !grabbed.has(nameOf(chest));
    })
    .sort((a, b) => a.endsAt - b.endsAt)[0];
