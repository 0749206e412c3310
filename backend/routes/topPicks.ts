/*
 * Answers the app's requests for people to like: the day's picks, one free greeting, admirers,
 * matches and winks. Top picks and daily picks are cut from the one order that suggested gives,
 * the first ten and the four after them, so the two lists do not overlap. Likes are looked up in
 * world.relations under 'pick', and admirers and matches are worked out from it at each call.
 * Residents answer through timers of world.clock, so their likes show only in a later request.
 */
import type { topPicks as family } from '@/api/routes/topPicks';
import type { HandlersFor } from '../http/ApiRequest';
import { memberRecord } from '../records/member';
import { spotlightConfig, spotlightReport } from '../records/spotlight';
import { winksFor } from '../seed/winks';
import { likePick } from '../world/likePick';
import type { Member } from '../world/Member';
import { mayMeet } from '../world/meeting';
import { suggested } from '../world/suggested';
import type { World } from '../world/World';
import { records } from './findMembers';

const PICKS = 10;
const DAILY = 4;
const THINKING_MS = 8_000;

/**
 * The day's name is part of the key, so what is taken today does not use up tomorrow's greeting.
 */
const dailyPick = ({ days }: World, me: Member) => `daily-pick ${days.today(me).name}`;

/** The members of whom one may be greeted for free today. */
const dailyPicks = (world: World, me: Member): Member[] =>
  world.rewards.taken(me, dailyPick(world, me))
    ? []
    : suggested(world, me).slice(PICKS, PICKS + DAILY);

/** Takes the day's free greeting for this one; false when there is none. */
export const takeDailyPick = (world: World, me: Member, other: Member): boolean =>
  dailyPicks(world, me).includes(other) && world.rewards.take(me, dailyPick(world, me));

/** The members who like this one, and have not been liked back. */
const admirers = (world: World, me: Member) =>
  world.relations
    .to('pick', me)
    .filter((member) => !world.relations.has('pick', me, member) && mayMeet(world, me, member));

/** Residents who have not liked the member do so in a while. */
function admireSoon(world: World, me: Member, count: number): void {
  // Those who already like the member are left out. If fewer than count remain, fewer likes come.
  const members = suggested(world, me).filter(
    (member) => world.residents.has(member) && !world.relations.has('pick', member, me),
  );
  members.slice(0, count).forEach((member, i) => {
    // The likes come one by one: for a count of 2, after 8 and 16 seconds.
    world.clock.after(THINKING_MS * (i + 1), () => likePick(world, member, me));
  });
}

export const topPicks: HandlersFor<typeof family> = {
  fetchSpotlightConfigInfo: ({ world, me }) => spotlightConfig(world, me),
  fetchSpotlightResult: ({ world, me }) => {
    const run = world.spotlights.of(me);
    // Only a run that is over becomes read; asking while it still goes on leaves the flag alone.
    if (run && !world.spotlights.running(me)) run.isRead = true;
    return { report: spotlightReport(world, me) };
  },

  // Liked members are dropped after the cut to ten, so nobody moves up: three liked out of ten
  // leave seven.
  fetchTopPicks: ({ world, me }) => ({
    users: suggested(world, me)
      .slice(0, PICKS)
      .filter((member) => !world.relations.has('pick', me, member))
      .map((member) => memberRecord(world, me, member)),
    meta: { reload_time: world.days.tomorrow(me) },
  }),
  sendTopPickStart: ({ world, me }) => {
    if (admirers(world, me).length === 0) admireSoon(world, me, 2);
  },
  // Among residents the id decides: 102 likes back after 8 seconds, 103 does not.
  sendTopPickLike: ({ world, me, member }) => {
    const other = member('user_id');
    likePick(world, me, other);
    // Not everybody likes back.
    if (world.residents.has(other) && other.id % 2 === 0)
      world.clock.after(THINKING_MS, () => likePick(world, other, me));
  },
  fetchWhoLikesMe: ({ world, me, page }) => {
    const members = admirers(world, me);
    return {
      users: page(members).map((member) => memberRecord(world, me, member)),
      meta: { total: members.length },
    };
  },
  fetchTopPicksMatches: (request) => {
    const { world, me } = request;
    const picked = world.relations.from('pick', me);
    return {
      users: records(
        request,
        picked.filter((member) => world.relations.has('pick', member, me)),
      ),
    };
  },

  dailyPick: ({ world, me }) => ({
    users: dailyPicks(world, me).map((member) => ({
      ...memberRecord(world, me, member),
      is_star_like_free: true,
    })),
  }),
  // Spends the free greeting without greeting anybody, so dailyPick stays empty for the rest of
  // the day.
  finishDailyPick: ({ world, me }) => void world.rewards.take(me, dailyPick(world, me)),

  winkHellow: ({ world, me, number, device }) => {
    const { relations, residents, rooms } = world;
    const other = suggested(world, me).find(
      (member) => residents.has(member) && !relations.has('like', me, member),
    );
    if (!other) return;
    // Topics count from 1, so topic 1 reads the first hello.
    const message = winksFor(me).hellos[number('topic_id') - 1];
    const room = rooms.between(me, other) ?? rooms.create('professional', [me, other]);
    // This like keeps the next wink from choosing the same resident again.
    relations.set('like', me, other);
    rooms.write(room, me, 'like', { message }, device);
  },
  /** Members who tell more of themselves get more likes. */
  replyWink: ({ world, me }) => admireSoon(world, me, 1),
};
