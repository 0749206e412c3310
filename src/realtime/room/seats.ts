import { sameId } from '@/core/sameId';
import { type Id, session } from '@/core/session/state';
import { SERVER_TIME } from '../database/Place';
import { openRoom, roomNode } from './OpenRoom';
import type { SeatEntry } from './RoomNode';

const seats = () => openRoom()?.node.child('on_air');

/**
 * Writes a member's seat, or the wish for one; whoever has asked first is known by the database's time. It rejects
 * when that is refused.
 */
export function setUserOnAir(memberId: Id, entry: SeatEntry) {
  const isSeated = entry.type === 'on_mic' || entry.type === 'mute';
  return seats()
    ?.child(memberId)
    .set(isSeated ? entry : { ...entry, timestamp: SERVER_TIME });
}

/** What moves over the member's seat. Nothing else there is touched: the host may have taken the seat away meanwhile. */
export function setSeatEmoji(memberId: Id, emoji: string | false): void {
  seats()?.child(memberId, 'sendEmoji').set(emoji);
}

export const getUserOnAirType = async () =>
  ((await seats()?.read()) ?? undefined) as Record<string, SeatEntry> | undefined;

/** Opens the seats, or closes them and sends everybody but the host back. */
export function setOnAirFeature(isOn: boolean): void {
  openRoom()?.node.child('on_air_feature').set(isOn);
  if (isOn) return;
  seats()?.change<Record<string, SeatEntry>>(
    (members) =>
      members &&
      Object.fromEntries(
        Object.entries(members).map(([id, entry]) => [
          id,
          sameId(id, session.user?.id) ? entry : { ...entry, type: 'cancel' },
        ]),
      ),
  );
}

/** What the member does in a room that this run of the app may not have entered. */
export async function checkUserOnMic(roomId: Id, memberId: Id): Promise<SeatEntry | undefined> {
  const node = roomNode(roomId);
  if ((await node.child('on_air_feature').read()) !== true) return { type: 'cancel' };
  return ((await node.child('on_air', memberId).read()) ?? undefined) as SeatEntry | undefined;
}

export const removeUserOnMic = (roomId: Id, memberId: Id) =>
  roomNode(roomId).child('on_air', memberId).remove();
