import type { RoomNode } from '@/realtime/room/RoomNode';

export interface Chest {
  monsterId: string;
  /** The times between which it can be opened. */
  startsAt: number;
  endsAt: number;
}

/** Chests show this long before they open. */
const NEAR_MS = 180_000;

/** A chest's name, which differs for each monster and each opening. */
export const nameOf = ({ monsterId, startsAt }: Chest) => `${monsterId} ${startsAt}`;

export const isOpen = ({ startsAt }: Chest, now: number) => startsAt <= now;

interface Around {
  now: number;
  /** The chests that the member has opened. */
  grabbed: ReadonlySet<string>;
  /** The monster whose death the member saw: its chest shows at once. */
  fallen?: string;
  /** The monster in the room now. */
  here?: string;
}

/** The chest to show: of those still open or to come, the one that closes first. */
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
