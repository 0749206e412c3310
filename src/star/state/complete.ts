/*
 * Adds two extras to a list of members that is already there: players who invite to a game, and
 * the hosts' ranks for the hour. Both functions wait for their requests first and then edit
 * through list.change(), so they work on the rows present at that moment.
 */
import { ApiClient } from '@/api/ApiClient';
import type { HourRanking } from '@/api/routes/sideServices';
import { getFakeGameUsers, showGameEntry } from '@/core/config/games';
import { type PagedList, withChanges } from '@/core/createPagedList';
import { fetchLocation } from '@/core/location';
import { sameId } from '@/core/sameId';
import { getFavorLanguages } from '@/core/session/languages';
import { shuffled } from '@/core/shuffled';
import type { User } from '@/models/User';

/** The places of players. */
const PLAYERS_AT = [0, 5];

/** Shows two members as players who invite others to a game. */
export async function addPlayers(list: PagedList<User>): Promise<void> {
  if (!showGameEntry('star')) return;
  const place = await fetchLocation();
  const client = ApiClient.sharedInstance();
  const ids = shuffled(getFakeGameUsers()).slice(0, PLAYERS_AT.length);
  const found = await Promise.all(ids.map((id) => client.fetchProfessionUser(id, place)));
  // A player who wasn't found is dropped and the other moves up: with the first missing, the
  // second takes place 0.
  const players = found.flatMap((player) => player ?? []);
  for (const player of players) player.gameConfig ??= {};
  list.change((rows) => {
    // A player who is already in the list is taken out first, so nobody appears twice.
    const others = rows.filter(({ id }) => !players.some((player) => sameId(player.id, id)));
    // Inserted in ascending order, so place 5 counts the first player too: a b c d e f becomes P a
    // b c d Q e f. In a shorter list the second player goes to the end.
    for (const [i, player] of players.entries()) others.splice(PLAYERS_AT[i] ?? 0, 0, player);
    return others;
  });
}

/** Adds the hosts' ranks by this hour's earnings. */
export async function addRanks(list: PagedList<User>): Promise<void> {
  const regionId = getFavorLanguages();
  const { users = [] }: HourRanking = await ApiClient.sharedInstance().fetchLiveStreamHourRanking({
    regionId,
  });
  // Ranks begin at 1, so the first host's rank is not taken for a missing one below. Keys are
  // strings, so that 7 and '7' match.
  const places = new Map(users.map(({ id }, place) => [String(id), place + 1]));
  list.change((rows) =>
    rows.map((row) => {
      const hourRankIndex = places.get(String(row.id));
      // Rows without a rank are passed on as the same objects.
      return hourRankIndex ? withChanges(row, { hourRankIndex }) : row;
    }),
  );
}
