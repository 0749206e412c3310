/*
 * Checks the rules that choose from the service's configuration by language, time window, version,
 * gender or score, and the call mission that is counted in the session. `signIn` puts a user and a
 * configuration into the shared `session`, which the getters then read, so it has to run before
 * them. The clock is held still, so that the bounds of time windows can be tested exactly.
 */
import { User } from '@/models/User';
import {
  shouldShowAngelMission,
  updateAngelMissionTaskAndCheckComplete,
} from '../session/angelMission';
import {
  determinePictureToUse,
  getConfigKeyWithFavorLanguages,
  isZHLanguage,
} from '../session/languages';
import { session } from '../session/state';
import type { AppConfig } from './AppConfig';
import { getScheduleBanner } from './banners';
import { getPromotingRadioCampaign } from './campaigns';
import { getCategoryText, getEventScheduleName } from './categories';
import { getRoomEffect } from './effects';
import {
  getRadioGiftDependencyList,
  getRadioGiftList,
  getRadioGiftListRef,
  getRadioGiftTabsRef,
  giftFile,
  giftSound,
} from './gifts';
import { getPremiumTabV4, isPremiumChatFreemium } from './paidChat';

/**
 * Replaces user and configuration together, so neither survives from an earlier case. Other fields
 * of the session stay as they are, and a test that changes one has to set it back.
 */
const signIn = (fields: Partial<User>, config: AppConfig = {}) => {
  session.user = Object.assign(new User(), { id: 7 }, fields);
  session.config = config;
};

const now = '2026-05-01T12:00:00Z';
// Time stands at `now` until a test advances it.
beforeEach(() => jest.useFakeTimers({ now: Date.parse(now) }));
afterEach(() => jest.useRealTimers());

// Region, picture and events page follow separate rules and need not agree. Language 19 has no
// region but gets the English picture; an empty list counts as `tw`, yet gets the English picture
// and no events page.
describe('the region of a member', () => {
  it.each([
    { favorLanguages: [1], region: 'en', picture: 'badge_en', events: 'Events' },
    { favorLanguages: [2, 1], region: 'tw', picture: 'badge', events: '活動總覽' },
    { favorLanguages: [3], region: 'tw', picture: 'badge', events: '活動總覽' },
    { favorLanguages: [10], region: 'kr', picture: 'badge_kr', events: '이벤트' },
    { favorLanguages: [19], region: false, picture: 'badge_en', events: false },
    { favorLanguages: [27], region: false, picture: 'badge', events: false },
    { favorLanguages: [], region: 'tw', picture: 'badge_en', events: false },
  ])('of languages $favorLanguages is $region', ({ favorLanguages, region, picture, events }) => {
    signIn({ favorLanguages });
    expect(getConfigKeyWithFavorLanguages()).toBe(region);
    expect(determinePictureToUse('badge')).toBe(picture);
    expect(getEventScheduleName()).toBe(events);
  });

  it('is the Chinese one for Cantonese members, in their record too', () => {
    signIn({ favorLanguages: [3, 1] });
    expect(isZHLanguage()).toBe(true);
    // Reads the user's own record: the 3 has become 2 there, and the 1 after it stays.
    expect(session.user?.favorLanguages).toEqual([2, 1]);
  });
});

describe('entries of the configuration', () => {
  // A window that starts now is live, and one that ends now is over. The last two rows lack a
  // readable bound: schedule banners then count as live, even with an end in the past, while
  // promotions do not.
  it.each([
    { start_time: now, end_time: '2026-05-01T12:00:01Z', isShown: true },
    { start_time: '2026-05-01T11:00:00Z', end_time: now, isShown: false },
    { start_time: '2026-05-01T12:00:01Z', end_time: '2026-05-02T00:00:00Z', isShown: false },
    { start_time: '2026-06-01T00:00:00Z', isShown: true, isShownBounded: false },
    { start_time: 'soon', end_time: '2026-04-01T00:00:00Z', isShown: true, isShownBounded: false },
  ])('live from $start_time to $end_time', ({ isShown, isShownBounded = isShown, ...window }) => {
    const banner = { enabled: true, version: 1, filter_languages: 1, ...window };
    signIn({ favorLanguages: [1] }, { schedule_banner: [banner], radio_promotion: [banner] });
    expect(getScheduleBanner()).toEqual(isShown ? [banner] : []);
    // With a single promotion there is nothing to choose between, so the very same object can be
    // expected.
    expect(getPromotingRadioCampaign()).toBe(isShownBounded ? banner : undefined);
  });

  it('are for the language that they name, else for everybody', () => {
    const plain = { enabled: true, version: 1 };
    const english = { ...plain, filter_languages: 1 };
    signIn({ favorLanguages: [2] }, { schedule_banner: [english, plain] });
    expect(getScheduleBanner()).toEqual([plain]);
  });

  it('are none when the list is damaged', () => {
    // Reading `enabled` of the null throws inside the filter, and `allOrNone` answers with an
    // empty list, so the good first entry is lost too.
    signIn({}, JSON.parse('{"schedule_banner":[{"enabled":true,"version":1},null]}'));
    expect(getScheduleBanner()).toEqual([]);
  });

  it('are shown only when this build knows their version', () => {
    const gift = (name: string, fields: object) => ({ name, ...fields });
    // The limits lie between 38 and 39 for `version` and between 11 and 12 for `patch_version`. A
    // gift that is too new still passes if it is `available` and its patch is known. `part` has a
    // known version, but its `dependency` moves it to the other list.
    signIn(
      { favorLanguages: [1] },
      {
        radio_gifts_en_v2: [
          gift('known', { version: 38 }),
          gift('newer', { version: 39 }),
          gift('newer, known files', { version: 39, available: true, patch_version: 11 }),
          gift('newer files', { version: 39, available: true, patch_version: 12 }),
          gift('without version', {}),
          gift('part', { version: 1, dependency: 'known' }),
        ],
      },
    );
    const names = (gifts: { name: string }[]) => gifts.map(({ name }) => name);
    expect(names(getRadioGiftList())).toEqual(['known', 'newer, known files']);
    expect(names(getRadioGiftDependencyList())).toEqual(['part']);
  });

  it('come from the list of the language', () => {
    // No id at all reads the same list as 2 and 3, whereas 4 reads the same one as 1.
    const keys = [undefined, 2, 3, 6, 10, 19, 26, 1, 4].map((id) => getRadioGiftListRef(id));
    expect(keys.map((key) => key.slice('radio_gifts'.length))).toEqual([
      '_v2',
      '_v2',
      '_v2',
      '_ja_v2',
      '_ko_v2',
      '_ar_v2',
      '_th_v2',
      '_en_v2',
      '_en_v2',
    ]);
    session.useGiftDevMode = true;
    expect(getRadioGiftTabsRef(6)).toBe('radio_gift_tabs_ja_dev');
    session.useGiftDevMode = false;
  });

  it('have a text in the room’s language unless the member’s comes first', () => {
    const entry = { text: 'zh', text_ja: 'ja', text_ko: 'ko', text_en: 'en' };
    const textFor = (own: number, room?: number) => {
      signIn({ favorLanguages: [own] });
      return getCategoryText(entry, room);
    };
    // `getCategoryText` goes through its own order of languages and takes the first that the
    // member or the room wants. Own 10 with room 6 gives `ja`, which stands before `ko`. Own 6
    // with room 1 gives `ja` as well, since English is only the fallback.
    expect([textFor(2, 6), textFor(1, 10), textFor(10, 6), textFor(1), textFor(6, 1)]).toEqual([
      'zh',
      'ko',
      'ja',
      'en',
      'ja',
    ]);
  });
});

describe('single rules', () => {
  it('show paid-chat members the other gender’s hosts', () => {
    const side = (name: string) => [{ default_text: name, version: 2 }];
    const config = {
      premium_chat_tab: { tabs_en: { male_angel: side('men'), female_angel: side('women') } },
    };
    // `gender` is true for men. `isAngel` turns the choice round: a man sees `female_angel`, but
    // with `isAngel` he sees `male_angel`.
    const seen = (gender: boolean, isAngel: boolean) => {
      signIn({ favorLanguages: [1], gender, isAngel }, config);
      return getPremiumTabV4()[0]?.default_text;
    };
    expect([seen(true, false), seen(true, true), seen(false, false), seen(false, true)]).toEqual([
      'women',
      'men',
      'men',
      'women',
    ]);
  });

  // No period at all means free without limit, but a start without an end does not count, even
  // when it has passed.
  it.each([
    [{}, true],
    [{ starts_at: '2026-05-01T00:00:00Z' }, false],
    [{ starts_at: '2026-05-01T00:00:00Z', ends_at: '2026-05-02T00:00:00Z' }, true],
  ])('make paid chat free in the period %j: %s', (period, isFree) => {
    // The switches are on in each row, so that only the period decides.
    signIn(
      { premiumChatConfig: { enabled: true, enable_freemium: true } },
      { premium_chat_freemium: { enabled: true, ...period } },
    );
    expect(isPremiumChatFreemium()).toBe(isFree);
  });
});

it('knows a new version of a file from the old one at the same address', () => {
  const rose = { name: 'rose', file_url: 'a/rose.json', audio_url: 'a/rose.mp3' };
  // Only `file_version` differs, so two distinct results show that it goes into what `giftFile`
  // returns. The sound below has no version and keeps its plain address.
  const files = [1, 2].map((file_version) => giftFile({ ...rose, file_version }));
  expect(new Set(files).size).toBe(2);
  expect(giftSound(rose)).toBe('a/rose.mp3');
});

it('draws the effect of the last threshold that a room has reached', () => {
  // Room effects need both bounds, and `now` lies between these.
  const window = { start_time: '2026-05-01T00:00:00Z', end_time: '2026-05-02T00:00:00Z' };
  const campaign = {
    type: 'roomEffect' as const,
    filter_languages: 1,
    version: 1,
    use_event: 'spring',
    rain_types: ['a', 'b'],
    thresholds: [100, 500],
    ...window,
  };
  signIn({}, { radio_rewards_room_effect: [campaign] });
  // Keeps two empty results apart: a score below the first threshold gives a record without a
  // kind, and a missing campaign gives false.
  const kind = (score: number) => {
    const effect = getRoomEffect(score, 1);
    return effect ? effect.rain_type_v2 : 'no campaign';
  };
  // 600 reaches both 100 and 500, so the last index, 1, picks `b`. 200 reaches only the first and
  // gets `a`. 50 reaches none, and index -1 finds no kind.
  expect([kind(600), kind(200), kind(50)]).toEqual(['b', 'a', undefined]);
  expect(getRoomEffect(600, 2)).toBe(false);
});

it('counts each member once towards the call mission', async () => {
  const mission = { enabled: true, goal: 3, duration: 60 };
  signIn({ isAngel: true }, { premium_chat_angel_call_mission: mission });
  const answers = [];
  // The second call with member 1 adds nothing, so the count goes 1, 2, 2, 3 and meets the goal of
  // 3 only at the fourth call.
  for (const id of [1, 2, 1, 3]) {
    answers.push(await updateAngelMissionTaskAndCheckComplete({ id }));
  }
  expect(answers).toEqual([false, false, false, true]);
  expect(await shouldShowAngelMission()).toBe(false);
  // Moves the faked `Date` along with the timers, so the minute passes without waiting.
  jest.advanceTimersByTime(60_000);
  expect(await shouldShowAngelMission()).toBe(true);
});
