/*
 * Gathers the small services beside the main features: online status, languages, rankings, votes,
 * event sums, tracking and picture checks. Most handlers read the world's state or a seed list and
 * shape the answer in place. Rankings come as pairs of member and sum, already in order, and place
 * turns the position in that list into a rank. The tracking calls share one handler that adds the
 * request's report to the analytics.
 */
import type { sideServices as family } from '@/api/routes/sideServices';
import { entryOf } from '@/core/entryOf';
import type { ApiRequest, HandlersFor } from '../http/ApiRequest';
import { Content } from '../http/Content';
import { maskStock } from '../records/maskStock';
import { beginOfEvent, campaigns } from '../seed/campaigns';
import { interestsFor, topicsFor } from '../seed/lists';
import { languageOfCountry, languages } from '../seed/written/names';
import { hourRanking } from '../world/hourRanking';
import type { Member } from '../world/Member';
import { isListed } from '../world/meeting';
import { presentNamed } from '../world/presents';
import { castVotes, ticketsLeft } from '../world/votes';
import { beginOfMonth } from '../world/workDays';
import { accepted } from './accepted';

const track = ({ world, report }: ApiRequest) => world.analytics.add(report);

/** A place in a list that everybody may read, signed in or not. */
const place = ([{ id, name, profile_picture }, catnip]: [Member, number], i: number) => ({
  id,
  name,
  profile_picture,
  catnip,
  rank: i + 1,
});

export const sideServices: HandlersFor<typeof family> = {
  onlinePing: ({ world, me }) => world.see(me),
  // Ids are dropped from the answer, not refused: an unknown member, or one with a block towards
  // the asker, is simply absent. Without a signed-in asker the answer is an empty object.
  fetchUserStatus: ({ world, me, numbers }) =>
    Object.fromEntries(
      numbers('ids').flatMap((id) => {
        const member = me && world.members.withId(id);
        const isOpen = member && !world.relations.has('block', member, me);
        return isOpen ? [[id, world.lastActive(member)]] : [];
      }),
    ),
  // The browser's own region stands for the place of its address.
  fetchCountryCode: ({ world, input }) => ({
    country: world.country ?? /-([A-Z]{2})\b/.exec(input.languages ?? '')?.[1] ?? 'US',
  }),
  fetchLanguagesV2: ({ text }) => ({
    languages,
    default_lang_id: entryOf(languageOfCountry, text('country_code')),
  }),
  fetchInterestsV2: (request) => ({ interests: interestsFor(request) }),
  registerFCM: () => ({}),

  // It names no region, so this one is the same for all.
  fetchEventCatnipRankings: ({ world }) => {
    // Hosts who are not listed go before the ranks are given, so no gap shows: if the second of
    // three is left out, the third gets rank 2.
    const event = world.book.between(beginOfEvent(world.clock.now()));
    const hosts = event.ranking('earned').filter(([host]) => isListed(world, host));
    return { users: hosts.map(place) };
  },
  fetchRadioCampaign: ({ world, me, number }) => campaigns(world, me, number('region_id')),
  fetchVoteTickets: ({ me, text }) => ({ remaining_tickets: ticketsLeft(me, text('vote_topic')) }),
  voteTickets: ({ me, text, input: { fields } }) =>
    castVotes(me, text('vote_topic'), Object.values(Object(fields.vote_for))),

  fetchLiveStreamHourRanking: ({ world, number }) => ({
    users: hourRanking(world, number('hour_shift')).map(place),
  }),
  // Events are about a present of their name, or about everything in a month.
  fetchStreamerEventCatnip: ({ world: { book, clock }, member, text }) => {
    // A name that belongs to a present takes the sums about it from the whole book, with no time
    // limit. Any other name falls back to all the host has earned since the month began, a
    // beginning that is worked out for this host.
    const [host, present] = [member('user_id'), presentNamed(text('event'))];
    const sums = present ? book.all.about(present) : book.between(beginOfMonth(clock.now(), host));
    return { users: [{ catnip: sums.of(host).earned }], ranking_type: 'catnip' };
  },
  // Gives bare ids of the hosts on air, not records.
  fetchStreamingUser: ({ world }) => world.streams.onAir.map(({ host }) => host.id),
  VIPTracker: track,
  StreamerTracker: track,
  // The service has told the other rooms when the gift was paid.
  sendRadioGiftMarquee: accepted,
  fetchUserMasks: ({ world, number }) => maskStock(world.clock, number('ol_lat'), number('ol_lon')),

  collectEvent: track,
  eventTracking: track,
  eventTrackingV2: track,
  postTestError: track,
  recordPushNotification: track,
  notifyPurchaseEventToSlackChannel: track,

  getMatchTopics: topicsFor,
  // The keys under tavun repeat those above it and carry their labels, so a setting renamed in one
  // place has to be renamed in the other.
  getAdminConfig: () => ({
    enableSpeedUp: true,
    defaultTab: ['match', 'star'],
    forumConfig: {},
    tavun: {
      enableSpeedUp: { config_name: '加速配對' },
      defaultTab: { config_name: '預設分頁' },
      forumConfig: { config_name: '討論區', enabled: '開啟' },
    },
  }),
  // The answer is the same for every request, and goes out as XML through Content instead of as a
  // plain object.
  checkVardoPass: () => new Content('<AuthResult><result>fail</result></AuthResult>', 'text/xml'),

  // The check is imported when the first picture arrives, so starting the backend does not load
  // it. Later calls get the module already loaded.
  imageModeration: async ({ file }) => ({
    invalid: await (await import('../pictures/bareSkin')).isBareSkin(file.bytes),
  }),
  // The label depends only on whether the file has any bytes: -1 for an empty one, 2 for
  // everything else. The rate is fixed.
  imageModerationInfo: ({ file }) => ({ rate: 0.99, label: file.bytes.length === 0 ? -1 : 2 }),
};
