import { DAY } from '@/core/time/units';
import type { Member, StreamerFigures } from '../world/Member';
import type { World } from '../world/World';

const VALID_DAYS = 30;

/** The likes sent in live rooms at which each VIP level begins. */
const vipStages = [
  0, 500, 1000, 2000, 4000, 10_000, 20_000, 40_000, 80_000, 150_000, 300_000, 600_000,
];

export const vipLevelOf = (likes: number): number =>
  vipStages.findLastIndex((stage) => stage <= likes);

/** After the highest level there is no next stage. A level is kept by a fifth more likes than it took. */
export function vipInfo(world: World, { vip_badge_level, sent_likes }: Member) {
  const start_stage = vipStages[vip_badge_level] ?? 0;
  const current_stage = Math.max(start_stage, sent_likes);
  return {
    vip_badge_level,
    expires_at: world.clock.text(world.clock.now() + VALID_DAYS * DAY),
    current_stage,
    start_stage,
    next_stage: vipStages[vip_badge_level + 1],
    level_threshold: Math.max(0, start_stage * 1.2 - current_stage),
    preservable: vip_badge_level > 0,
  };
}

/** The cans given to others for which a member rises by one level of experience. */
export const EXPERIENCE_CANS = 200;

export function gLevelInfo({ g_level, spent }: Member) {
  const last_stage = (g_level - 1) * EXPERIENCE_CANS;
  return {
    g_level,
    last_stage,
    current_stage: last_stage + (spent % EXPERIENCE_CANS),
    next_stage: last_stage + EXPERIENCE_CANS,
  };
}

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
const HIGHEST_CONTRACTED = 8;

const eachFigure = <T>(value: (key: keyof StreamerFigures) => T) => ({
  followers: value('followers'),
  max_concurrent_user: value('max_concurrent_user'),
  streamer_likes: value('streamer_likes'),
});

/** Those under contract rise by their likes alone. */
export function streamerInfo(world: World, member: Member) {
  const { is_contracted = false, earlier_streams = NOTHING } = member;
  const streams = world.streams.all.filter(({ host }) => host === member);
  const reached = figures(
    earlier_streams.followers + world.relations.to('follow', member).length,
    Math.max(earlier_streams.max_concurrent_user, ...streams.map(({ audience }) => audience.size)),
    streams.reduce((sum, { likes }) => sum + likes, earlier_streams.streamer_likes),
  );
  const met = (needed: StreamerFigures) => eachFigure((key) => reached[key] >= needed[key]);
  const streamer_level = streamerLevels
    .slice(0, (is_contracted ? HIGHEST_CONTRACTED : HIGHEST) + 1)
    .findLastIndex((needed) =>
      is_contracted ? met(needed).streamer_likes : Object.values(met(needed)).every(Boolean),
    );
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

/** A host's level as their live room shows it. */
export function roomLevel(world: World, host: Member) {
  const info = streamerInfo(world, host);
  return {
    streamerLevel: info.streamer_level,
    streamerLikes: info.streamer_likes,
    isContracted: info.is_contracted,
    currentCondition: info.current_condition,
    nextCondition: info.next_condition,
  };
}
