import { randomInt } from 'node:crypto';
import type { Member } from './Member';
import { Refusal } from './Refusal';
import type { World } from './World';

/** The pearls in the capsules of the machine. */
const capsules = [5, 5, 5, 10, 10, 20, 50];

/** Whoever is in a clan opens one capsule a day. */
export const mayDraw = ({ clans, clanDraws, today }: World, member: Member): boolean =>
  clans.of(member) !== undefined && clanDraws.get(member) !== today();

/** Answers how many pearls were in it. */
export function draw(world: World, member: Member): number {
  if (!mayDraw(world, member)) throw new Refusal('Come back tomorrow for another capsule.');
  world.clanDraws.set(member, world.today());
  const pearls = capsules[randomInt(capsules.length)] ?? 5;
  member.pearl += pearls;
  return pearls;
}
