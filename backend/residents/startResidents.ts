import type { World } from '../world/World';
import { answerMembers, welcomeNewcomers } from './answerMembers';
import { answerInClans, startClanEvenings } from './startClans';
import { startContests } from './startContests';
import { startMonsters } from './startMonsters';
import { visitSpotlights } from './visitSpotlights';

/** Lets the residents answer whatever members do. Live rooms have a part of their own: `fillLiveRooms`. */
export function startResidents(world: World): void {
  answerMembers(world);
  answerInClans(world);
  visitSpotlights(world);
}

/** Lets the residents turn to members and to each other by themselves. */
export function startEvening(world: World): void {
  welcomeNewcomers(world);
  startContests(world);
  startMonsters(world);
  startClanEvenings(world);
}
