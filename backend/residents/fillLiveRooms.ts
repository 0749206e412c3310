import type { Database } from '../realtime/database/Database';
import type { World } from '../world/World';
import { hostRooms } from './live/hostRooms';
import { joinContests } from './live/joinContests';
import { keepCompany } from './live/keepCompany';
import { playHostsApp } from './live/playHostsApp';
import { visitRooms } from './live/visitRooms';

/** Lets the residents host live rooms, and be guests in those of others. */
export function fillLiveRooms(world: World, live: Database): void {
  // First, since what guests do counts from what the host has written.
  playHostsApp(world, live);
  hostRooms(world, live);
  keepCompany(world, live);
  joinContests(world, live);
  visitRooms(world, live);
}
