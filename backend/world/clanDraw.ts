import { randomInt } from 'node:crypto';
import type { Member } from './Member';
import { Refusal } from './Refusal';
import type { World } from './World';

/** The pearls in the capsules of the machine. */
const capsules = [5, 5, 5, 10, 10, 20, 50];

const drawOf = ({ days }: World, member: Member) => `clan-draw ${days.today(member).name}`;

/** Members of clans open one capsule a day. */
export const mayDraw = (world: World, member: Member): boolean =>
  world.clans.of(member) !== undefined && !world.rewards.taken(member, drawOf(world, member));

/** Answers how many pearls were in it. */
export function draw(world: World, member: Member): number {
  if (!mayDraw(world, member))
    throw new Refusal({
      en: 'Come back tomorrow for another capsule.',
      zh: '今天轉過了，明天再來吧。',
      ko: '오늘은 이미 뽑았어요. 내일 또 오세요.',
    });
  world.rewards.take(member, drawOf(world, member));
  const pearls = capsules[randomInt(capsules.length)] ?? 5;
  member.pearl += pearls;
  return pearls;
}
