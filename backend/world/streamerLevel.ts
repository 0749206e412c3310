/*
 * Works out a host's level from followers, the largest audience and likes. What a member brings
 * from earlier streams is joined with what this world has recorded, and the highest row of the
 * table that these figures meet is the level. The next row is returned too, with a mark for each
 * figure that already meets it. For those under contract likes alone decide, and two more levels
 * are open.
 */
import type { Member, StreamerFigures } from './Member';
import type { World } from './World';
import { beginOfMonth } from './workDays';

const figures = (followers: number, max_concurrent_user: number, streamer_likes: number) => ({
  followers,
  max_concurrent_user,
  streamer_likes,
});

/** The requirements of streamer levels. */
const streamerLevels = [
  figures(0, 0, 0),
  figures(10, 5, 500),
  figures(50, 20, 2000),
  figures(200, 50, 15_500),
  figures(500, 100, 60_000),
  figures(1500, 250, 250_000),
  figures(4000, 600, 800_000),
  figures(8000, 1000, 1_234_567),
  figures(15_000, 2000, 5_000_000),
];
const NOTHING = figures(0, 0, 0);
const HIGHEST = 6;
/** Under contract. */
export const HIGHEST_LEVEL = 8;

const eachFigure = <T>(value: (key: keyof StreamerFigures) => T) => ({
  followers: value('followers'),
  max_concurrent_user: value('max_concurrent_user'),
  streamer_likes: value('streamer_likes'),
});

/** The likes that count for a host's level, in the month of a moment. Those under contract begin anew each month. */
function likesOf({ book }: World, member: Member, at: number): number {
  const { is_contracted, earlier_streams = NOTHING } = member;
  // Under contract the earlier likes are left out, since only this month counts.
  return is_contracted
    ? book.between(beginOfMonth(at, member), beginOfMonth(at, member, 1)).of(member).likes
    : earlier_streams.streamer_likes + book.all.of(member).likes;
}

/** A streamer's level. Streamers under contract rise by their likes alone. */
export function streamerInfo(world: World, member: Member, at = world.clock.now()) {
  const { is_contracted = false, earlier_streams = NOTHING } = member;
  const viewers = world.streams.all.flatMap(({ host, peak }) => (host === member ? [peak] : []));
  const reached = figures(
    earlier_streams.followers + world.relations.to('follow', member).length,
    Math.max(earlier_streams.max_concurrent_user, ...viewers),
    likesOf(world, member, at),
  );
  const met = (needed: StreamerFigures) => eachFigure((key) => reached[key] >= needed[key]);
  // The index of a row is its level. With 200 followers, 20 viewers and 15,500 likes, row 3 fails
  // for want of 50 viewers, which gives level 2; under contract the same likes give level 3.
  const streamer_level = streamerLevels
    .slice(0, (is_contracted ? HIGHEST_LEVEL : HIGHEST) + 1)
    .findLastIndex((needed) =>
      is_contracted ? met(needed).streamer_likes : Object.values(met(needed)).every(Boolean),
    );
  // After the last row this is all zeros, which any host meets.
  const next_condition = streamerLevels[streamer_level + 1] ?? NOTHING;
  return {
    ...reached,
    is_contracted,
    streamer_level,
    current_condition: streamerLevels[streamer_level],
    next_condition,
    next_condition_status: met(next_condition),
  };
}
