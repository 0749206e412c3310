import type { topPicks as family } from '@/api/routes/topPicks';
import type { HandlersFor } from '../http/ApiRequest';
import { memberRecord } from '../records/member';
import { accepted } from './accepted';
import { fitting } from './findMembers';

const PICKS = 10;
const DAILY = 3;

export const topPicks: HandlersFor<typeof family> = {
  fetchSpotlightConfigInfo: ({ world, me }) => ({
    enabled: true,
    is_enable_at_region: true,
    minutes: me.boost_minutes,
    end_at: me.boosted_until && world.clock.text(me.boosted_until),
  }),
  fetchSpotlightResult: ({ world, me }) => ({
    report: {
      duration: `${me.boost_minutes} min`,
      message_count: 0,
      call_count: 0,
      view_count: world.relations.to('view', me).length,
    },
  }),

  fetchTopPicks: ({ world, me }) => ({
    users: fitting(world, me)
      .filter((member) => !world.relations.has('pick', me, member))
      .slice(0, PICKS)
      .map((member) => memberRecord(world, me, member)),
    meta: { reload_time: world.midnight() },
  }),
  sendTopPickStart: accepted,
  sendTopPickLike: ({ world, me, member }) => world.relations.set('pick', me, member('user_id')),
  fetchWhoLikesMe: ({ world, me, page }) => {
    const members = world.relations.to('pick', me);
    return {
      users: page(members).map((member) => memberRecord(world, me, member)),
      meta: { total: members.length },
    };
  },
  fetchTopPicksMatches: ({ world, me, page }) => ({
    users: page(
      world.relations.from('pick', me).filter((member) => world.relations.has('pick', member, me)),
    ).map((member) => memberRecord(world, me, member)),
  }),

  dailyPick: ({ world, me }) => {
    const done = world.rewards.taken(me, `daily pick ${world.today()}`);
    return {
      users: done
        ? []
        : fitting(world, me)
            .slice(-DAILY)
            .map((member) => memberRecord(world, me, member)),
    };
  },
  finishDailyPick: ({ world, me }) => void world.rewards.take(me, `daily pick ${world.today()}`),

  winkHellow: accepted,
  replyWink: accepted,
};
