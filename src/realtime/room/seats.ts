import { sameId } from '@/core/sameId';
import { type Id, session } from '@/core/session/state';
import { SERVER_TIME } from '../database/Place';
import { openRoom, roomNode } from './OpenRoom';
import type { SeatEntry } from './RoomNode';

const seats = () => openRoom()?.node.child('on_air');

/**
 * Writes a member's seat, or their request for one; the database's time gives the order. Rejects when it is refused.
 */
export function setUserOnAir(memberId: Id, entry: SeatEntry) {
  const isSeated = entry.type === 'on_mic' || entry.type === 'mute';
  return seats()
    ?.child(memberId)
    .set(isSeated ? entry : { ...entry, timestamp: SERVER_TIME });
}

/** Shows an emoji above the member's seat. Writes only this field, since the host may have taken the seat. */
export function setSeatEmoji(memberId: Id, emoji: string | false): void {
  seats()?.child(memberId, 'sendEmoji').set(emoji);
}

export const getUserOnAirType = async () =>
  ((await seats()?.read()) ?? undefined) as Record<string, SeatEntry> | undefined;

/** Opens the seats, or closes them and removes everybody but the host. */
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

/** The member's seat in a room that may not have been entered since the app started. */
export async function checkUserOnMic(roomId: Id, memberId: Id): Promise<SeatEntry | undefined> {
  const node = roomNode(roomId);
  if ((await node.child('on_air_feature').read()) !== true) return { type: 'cancel' };
  return ((await node.child('on_air', memberId).read()) ?? undefined) as SeatEntry | undefined;
}

export const removeUserOnMic = (roomId: Id, memberId: Id) =>
  roomNode(roomId).child('on_air', memberId).remove();
