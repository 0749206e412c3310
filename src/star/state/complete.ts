import { ApiClient } from '@/api/ApiClient';
import { getFakeGameUsers, showGameEntry } from '@/core/config/games';
import { type PagedList, withChanges } from '@/core/createPagedList';
import { fetchLocation } from '@/core/location';
import { sameId } from '@/core/sameId';
import { shuffled } from '@/core/shuffled';
import type { User } from '@/models/User';
import { FirebaseManager } from '@/realtime/FirebaseManager';
import { hasRoom } from './roomLayout';

/** Where members stand who play. */
const PLAYERS_AT = [0, 5];

/** Two of the members are seen to play, and invite others to do so. */
export async function addPlayers(list: PagedList<User>): Promise<void> {
  if (!showGameEntry('star')) return;
  const place = await fetchLocation();
  const client = ApiClient.sharedInstance();
  const ids = shuffled(getFakeGameUsers()).slice(0, PLAYERS_AT.length);
  const found = await Promise.all(ids.map((id) => client.fetchProfessionUser(id, place)));
  const players = found.flatMap((player) => player ?? []);
  for (const player of players) player.gameConfig ??= {};
  list.change((rows) => {
    const others = rows.filter(({ id }) => !players.some((player) => sameId(player.id, id)));
    for (const [i, player] of players.entries()) others.splice(PLAYERS_AT[i] ?? 0, 0, player);
    return others;
  });
}

/** Some rooms come without their topic, which their own node has. */
export async function addTopics(list: PagedList<User>, rows: readonly User[]): Promise<void> {
  const untitled = rows
    .filter((row) => hasRoom(row) && !row.roomTopic)
    .map(({ id, peepRoomHistoryId }) => ({ id, peepRoomHistoryId, roomTopic: '' }));
  await FirebaseManager.sharedInstance().fetchRadioRoomInfo(untitled, (rooms) => {
    const topics = new Map(rooms.map(({ id, roomTopic }) => [id, roomTopic]));
    list.change((all) =>
      all.map((row) => {
        const roomTopic = topics.get(row.id);
        return roomTopic ? withChanges(row, { roomTopic }) : row;
      }),
    );
  });
}
