/*
 * Answers the requests for rankings: of hosts, givers, talkers, clans, couples and games. Most
 * lists start from sums of the world's book for a span of time, leave out those whom the reader
 * may not meet, and number what remains. Sums are worked out at each request and nothing is stored
 * here. The supporters of a host are exported for other routes too.
 */
import type { rankings as family } from '@/api/routes/rankings';
import type { ApiRequest, HandlersFor } from '../http/ApiRequest';
import { clanRecord } from '../records/clan';
import { dayRecord } from '../records/games';
import { memberRecord } from '../records/member';
import type { Clan } from '../world/Clans';
import type { Member } from '../world/Member';
import { mayMeet, supportersOf, visibleTo } from '../world/meeting';
import type { Sums } from '../world/Sums';
import { beginOf } from '../world/spans';
import { wordsFor } from '../world/words';
import { records } from './findMembers';

/**
 * wordsFor picks one of these by the reader; the keys go into the answer of fetchGameRanking as
 * they are.
 */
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

/** The sums of the day, the week or the month that goes on. */
function sumsOf({ world: { book, clock } }: ApiRequest, duration: string): Sums {
  // The entries are searched instead of reading beginOf[duration], because a name such as
  // "constructor" would find something on a plain object. An unknown or empty duration gives the
  // sums of all time.
  const begin = Object.entries(beginOf).find(([span]) => span === duration)?.[1];
  return begin ? book.between(begin(clock.now())) : book.all;
}

/** Members in the order of what they have earned or given, without those whom the member has nothing to do with. */
const shown = ({ world, me }: ApiRequest, sums: Sums, side: 'earned' | 'given') =>
  sums.ranking(side).filter(([member]) => mayMeet(world, me, member));

/**
 * Ranks go on from the offset of the page: with an offset of 20 the first row has rank 21. As
 * hidden members are filtered out before, they leave no gaps.
 */
const ranking = (request: ApiRequest, side: 'earned' | 'given') => ({
  users: request
    .page(shown(request, sumsOf(request, request.text('duration')), side))
    .map(([member, catnip], i) => ({
      ...memberRecord(request.world, request.me, member),
      catnip,
      rank: request.number('offset') + i + 1,
    })),
});

/** Who has supported a host this month, or whenever it is asked for; the most generous first. */
export const supporters = ({ world, me }: ApiRequest, host: Member, sums?: Sums) =>
  supportersOf(world, host, me, sums).map(([member, catnip], i) => ({
    ...memberRecord(world, me, member),
    catnip,
    rank: i + 1,
  }));

export const rankings: HandlersFor<typeof family> = {
  fetchProfessionsRanking: (request) => ranking(request, 'earned'),
  fetchNormalRanking: (request) => {
    const { world, me } = request;
    // This list goes by level and not by the book, so the duration plays no part.
    const talkers = visibleTo(world, me)
      .filter(({ is_angel, is_streamer }) => !is_angel && !is_streamer)
      .sort((a, b) => b.g_level - a.g_level);
    return { users: records(request, talkers) };
  },
  fetchgGlobalDonatorsRanking: (request) => ranking(request, 'given'),
  fetchDonatorsRanking: (request) => ({ users: supporters(request, request.other) }),
  fetchClanRanking: ({ world, me, page, text }) => {
    // Any duration but "week" leaves the sums undefined, and the clans then count by their own
    // default.
    const sums = text('duration') === 'week' ? world.clans.thisWeek : undefined;
    // Used for the order and for the amount shown, so that both go by the same sums.
    const activity = (clan: Clan) => world.clans.activity(clan, sums);
    return {
      groups: page(world.clans.all.toSorted((a, b) => activity(b) - activity(a))).map((clan) => ({
        ...clanRecord(world, clan, me),
        activity_amount: activity(clan),
      })),
    };
  },
  // Each host with whoever has given them most, by what it was.
  fetchCPRanking: (request) => {
    const { world, me } = request;
    // Couples are those of the week, whatever duration the app asks for.
    const week = sumsOf(request, 'week');
    const couples = shown(request, week, 'earned').flatMap(([host]) => {
      // A host whose supporters are all hidden from the reader drops out, as there is nobody to
      // pair them with.
      const [first] = supportersOf(world, host, me, week);
      if (!first) return [];
      // The host's row carries what this one giver gave, not all that the host earned.
      const [giver, catnip] = first;
      const donator = { ...memberRecord(world, me, giver), catnip, rank: 1 };
      return [{ ...memberRecord(world, me, host), catnip, donator }];
    });
    // Sorted anew, since the hosts came in the order of their whole earnings. If A got 500 from
    // five givers of 100 each and B got 300 from one, A came first, but the couple of B leads.
    return { users: couples.sort((a, b) => b.catnip - a.catnip) };
  },
  getPkInfo: ({ world, partner }) => {
    // Without a stream both fields are undefined, and JSON leaves them out.
    const stream = world.streams.of(partner('user_id'));
    return { peep_roomname: stream?.roomname, peep_room_history_id: stream?.id };
  },
  // The days of the games stand under their ids, beside the texts.
  fetchGameRanking: ({ world, me, list }) => ({
    ...wordsFor(me, championTexts),
    ...Object.fromEntries(
      list('game_ids').map((id) => [String(id), dayRecord(world, me, world.games.withId(id))]),
    ),
  }),
};
