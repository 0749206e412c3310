/*
 * Connects the world with the database of live rooms by starting each keeper once. Most of them
 * write a first state and then follow the world's events, so the calls return at once while the
 * work goes on. Call it a single time per world and database: a second call would subscribe the
 * listeners again and double their announcements.
 */
import type { World } from '../../world/World';
import type { Database } from '../database/Database';
import { holdVote } from './holdVote';
import { keepBadges } from './keepBadges';
import { keepClans } from './keepClans';
import { keepContests } from './keepContests';
import { keepGifts } from './keepGifts';
import { keepHistory } from './keepHistory';
import { keepKnights } from './keepKnights';
import { keepLiveRooms } from './keepLiveRooms';
import { keepMonsters } from './keepMonsters';
import { keepTotals } from './keepTotals';
import { rankHosts } from './rankHosts';
import { sharedNodes } from './sharedNodes';
import { tellGenerosity } from './tellGenerosity';

/** All that the service writes into the database of live rooms, from its start on. */
export function keepLive(world: World, live: Database): void {
  live.update(sharedNodes);
  keepLiveRooms(world, live);
  keepHistory(world, live);
  keepTotals(world, live);
  keepBadges(world, live);
  keepClans(world, live);
  keepGifts(world, live);
  keepMonsters(world, live);
  holdVote(world, live);
  keepContests(world, live);
  keepKnights(world, live);
  rankHosts(world, live);
  tellGenerosity(world, live);
}
