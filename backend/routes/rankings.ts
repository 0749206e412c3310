import type { rankings as family } from '@/api/routes/rankings';
import { DAY } from '@/core/time/units';
import type { ApiRequest, HandlersFor } from '../http/ApiRequest';
import { clanRecord } from '../records/clan';
import { dayRecord } from '../records/games';
import { memberRecord } from '../records/member';
import type { Clan } from '../world/Clans';
import type { Member } from '../world/Member';
import { mayMeet, supportersOf, visibleTo } from '../world/meeting';
import { wordsFor } from '../world/words';
import { records } from './findMembers';

const championTexts = {
  en: {
    title: 'Today’s champion',
    description: 'Whoever has most points at midnight keeps the crown.',
    your_winning_score: 'Your best today',
    button_text: 'Got it',
  },
  zh: {
    title: '今日冠軍',
    description: '午夜時分數最高的人，就能留住皇冠。',
    your_winning_score: '你今天的最高分',
    button_text: '知道了',
  },
  ko: {
    title: '오늘의 챔피언',
    description: '자정에 점수가 가장 높은 사람이 왕관을 지켜요.',
    your_winning_score: '오늘 내 최고 점수',
    button_text: '확인',
  },
};

const periods: Record<string, number> = { day: DAY, week: 7 * DAY, month: 30 * DAY };

/** Members in the order of what they earned, or gave, in a period. */
export function ranked(
  { world, text }: ApiRequest,
  side: 'member' | 'from',
  duration = text('duration'),
) {
  const since = world.clock.now() - (periods[duration] ?? Number.POSITIVE_INFINITY);
  const sums = new Map<Member, number>();
  for (const earning of world.wallet.earnings) {
    const member = earning[side];
    if (member && earning.at >= since) {
      sums.set(member, (sums.get(member) ?? 0) + earning.catnip);
    }
  }
  return [...sums].sort(([, a], [, b]) => b - a);
}

/** The same without those whom the member has nothing to do with. */
const shown = (request: ApiRequest, ...wanted: [side: 'member' | 'from', duration?: string]) =>
  ranked(request, ...wanted).filter(([member]) => mayMeet(request.world, request.me, member));

const ranking = (request: ApiRequest, side: 'member' | 'from') => ({
  users: request.page(shown(request, side)).map(([member, catnip], i) => ({
    ...memberRecord(request.world, request.me, member),
    catnip,
    rank: request.number('offset') + i + 1,
  })),
});

/** Who supported a host, the most generous first. */
export const supporters = ({ world, me }: ApiRequest, host: Member, since = 0) =>
  supportersOf(world, host, me, since).map(([member, catnip], i) => ({
    ...memberRecord(world, me, member),
    catnip,
    rank: i + 1,
  }));

export const rankings: HandlersFor<typeof family> = {
  fetchProfessionsRanking: (request) => ranking(request, 'member'),
  fetchNormalRanking: (request) => {
    const { world, me } = request;
    const talkers = visibleTo(world, me)
      .filter(({ is_angel, is_streamer }) => !is_angel && !is_streamer)
      .sort((a, b) => b.g_level - a.g_level);
    return { users: records(request, talkers) };
  },
  fetchgGlobalDonatorsRanking: (request) => ranking(request, 'from'),
  fetchDonatorsRanking: (request) => ({ users: supporters(request, request.other) }),
  fetchClanRanking: ({ world, page, text }) => {
    const span = text('duration') === 'week' ? 'week' : 'all';
    const activity = (clan: Clan) => world.clans.activity(clan, span);
    return {
      groups: page(world.clans.all.toSorted((a, b) => activity(b) - activity(a))).map((clan) => ({
        ...clanRecord(world, clan),
        activity_amount: activity(clan),
      })),
    };
  },
  fetchCPRanking: (request) => ({
    users: shown(request, 'member', 'week').flatMap(([host, catnip]) => {
      const [donator] = supporters(request, host);
      const record = memberRecord(request.world, request.me, host);
      return donator ? [{ ...record, catnip, donator }] : [];
    }),
  }),
  getPkInfo: ({ world, partner }) => {
    const stream = world.streams.of(partner('user_id'));
    return { peep_roomname: stream?.roomname, peep_room_history_id: stream?.id };
  },
  fetchGameRanking: ({ world, me, list }) => ({
    ...wordsFor(me, championTexts),
    ...Object.fromEntries(
      list('game_ids').map((id) => [String(id), dayRecord(world, me, world.games.withId(id))]),
    ),
  }),
};
