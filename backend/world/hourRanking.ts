import { HOUR } from '@/core/time/units';
import type { Member } from './Member';
import { isListed } from './meeting';
import { beginOf } from './spans';
import type { World } from './World';

/** Everybody who was on air in this hour, or so many hours ago, by what they have earned in it. */
export function hourRanking(world: World, back = 0): [Member, number][] {
  const { book, clock, streams } = world;
  const begin = beginOf.hour(clock.now()) - back * HOUR;
  const end = begin + HOUR;
  const hosts = streams.all
    .filter(({ startedAt, endedAt = end }) => startedAt < end && endedAt >= begin)
    .map(({ host }) => host);
  const sums = book.between(begin, end);
  return [...new Set(hosts)]
    .filter((host) => isListed(world, host))
    .map((host): [Member, number] => [host, sums.of(host).earned])
    .sort(([, a], [, b]) => b - a);
}
