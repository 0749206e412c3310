/*
 * Completes rows of a list of users after they were loaded, with data from the database. Both
 * functions ask only about rows that have a room, then change the list by id, because it may
 * differ from `rows` once the answer arrives.
 */
import { type PagedList, withChanges } from '@/core/createPagedList';
import { hasRoom } from '@/core/hasRoom';
import type { User } from '@/models/User';
import { FirebaseManager } from '@/realtime/FirebaseManager';

/** Shows each host as they dress now. */
export async function renewHosts(list: PagedList<User>, rows: readonly User[]): Promise<void> {
  // `flatMap` drops the rows without an id.
  const hosts = rows.filter(hasRoom).flatMap(({ id }) => id ?? []);
  const changed = new Set(await FirebaseManager.sharedInstance().renewDecorations(hosts));
  if (changed.size > 0)
    list.change((all) =>
      all.map((row) => (row.id !== undefined && changed.has(row.id) ? withChanges(row, {}) : row)),
    );
}

/** Loads missing topics from the rooms' own nodes. */
export async function addTopics(list: PagedList<User>, rows: readonly User[]): Promise<void> {
  const untitled = rows
    .filter((row) => hasRoom(row) && !row.roomTopic)
    .map(({ id, peepRoomHistoryId }) => ({ id, peepRoomHistoryId, roomTopic: '' }));
  await FirebaseManager.sharedInstance().fetchRadioRoomInfo(untitled, (rooms) => {
    const topics = new Map(rooms.map(({ id, roomTopic }) => [id, roomTopic]));
    list.change((all) =>
      all.map((row) => {
        const roomTopic = topics.get(row.id);
        // A room whose topic is still empty keeps its row as it is.
        return roomTopic ? withChanges(row, { roomTopic }) : row;
      }),
    );
  });
}
