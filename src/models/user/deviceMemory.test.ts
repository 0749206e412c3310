/*
 * Pins down what a member record remembers on the device and what it holds only for one run. Most
 * tests follow one pattern: ask a question on a record, change its state through a setter or
 * through the asking itself, then ask again on the same record and on a new one from `start`. The
 * same record can answer from its run memory, while a new one has only storage to go by, so the
 * order of the calls matters. The last test makes storage reject, to fix which answer each
 * question falls back to.
 */
import { DAY } from '@/core/time/units';
import { storage } from '@/platform/storage';
import { ModelMapper } from '../ModelMapper';
import { User } from '../User';

/**
 * A constant, not a reading of the clock, because the survey table below computes its dates while
 * the tests are being collected, before `beforeEach` sets the fake time.
 */
const NOW = Date.parse('2026-03-01T12:00:00Z');

/** The signed-in member after a start of the app: what earlier runs stored is there, what they remembered is not. */
const start = (json: object) => ModelMapper(json, User) as User;

beforeEach(() => {
  localStorage.clear();
  jest.useFakeTimers({ now: NOW });
});
afterEach(() => {
  jest.useRealTimers();
  // Puts the real storage methods back; otherwise the rejecting ones from `brokenStorage` would
  // outlast their test.
  jest.restoreAllMocks();
});

const brokenStorage = () => {
  for (const call of ['get', 'set', 'remove'] as const) {
    jest.spyOn(storage, call).mockRejectedValue(new Error('disk full'));
  }
};

describe('shown once on a device', () => {
  it('comes one time, for administrators at every start', async () => {
    const json = { enable_star_tab_intro: true };
    const me = start(json);
    expect(await me.shouldShowStarTabIntro()).toBe(true);
    expect(await me.shouldShowStarTabIntro()).toBe(false);
    // A new record has empty run memory, so this false can come only from what the first record
    // stored.
    expect(await start(json).shouldShowStarTabIntro()).toBe(false);
    expect(await start({ ...json, is_admin: true }).shouldShowStarTabIntro()).toBe(true);
  });

  it('waits until it is switched on', async () => {
    expect(await start({}).shouldShowRatingReward()).toBe(false);
    expect(await start({ rating_reward_config: { enabled: true } }).shouldShowRatingReward()).toBe(
      true,
    );
  });

  it('tells once that top picks were never opened', async () => {
    const me = start({});
    // Asking is itself what marks it: the first answer is false, and later ones are true although
    // nothing was opened in between.
    expect(await me.hasToggleTopPicksBot()).toBe(false);
    expect(await me.hasToggleTopPicksBot()).toBe(true);
    expect(await start({}).hasToggleTopPicksBot()).toBe(true);
  });
});

it('shows a hint until it is marked, in this run and the next', async () => {
  const me = start({});
  expect(await me.shouldShowTopicHint()).toBe(true);
  // Unlike the intro above, asking does not use the hint up. The next call does: it returns the
  // state before it and sets the mark.
  expect(await me.shouldShowTopicHint()).toBe(true);
  expect(me.hasShowTopicHint()).toBe(false);
  expect(await me.shouldShowTopicHint()).toBe(false);
  expect(await start({}).shouldShowTopicHint()).toBe(false);
});

describe('surveys', () => {
  // The limit includes its last day: 29 days after being put off is too early, exactly 30 is due.
  test.each([
    ['never asked', undefined, true],
    ['put off 29 days ago', new Date(NOW - 29 * DAY).toISOString(), false],
    ['put off 30 days ago', new Date(NOW - 30 * DAY).toISOString(), true],
    ['done', 'done', false],
  ])('%s', async (_, stored, due) => {
    if (stored) localStorage.setItem('appSurveyTimeStamp', stored);
    const me = start({ in_app_survey_config: { enabled: true, scenario: 'after_match' } });
    // A scenario other than the configured one gets false and does not count as asked, so the next
    // line can still be true.
    expect(await me.shouldShowSurvey('login')).toBe(false);
    expect(await me.shouldShowSurvey('after_match')).toBe(due);
    expect(await me.shouldShowSurvey('after_match')).toBe(false);
    // "push" gets true in all four rows, even after "done" and straight after another survey was
    // shown.
    expect(await me.shouldShowSurvey('push')).toBe(true);
  });
});

describe('wink hello', () => {
  const winkHello = (config: object, trigger?: 'profile' | 'toggle') =>
    start({ wink_hello_config: { enabled: true, ...config } }).shouldShowWinkHello(trigger);
  const again = {
    retarget_at: '2026-02-01T00:00:00Z',
    show_after_profile: true,
    show_after_toggle: true,
  };

  it('comes where it is switched on, until one was sent', async () => {
    expect(await winkHello({})).toBe(true);
    expect(await winkHello({}, 'profile')).toBe(false);
    expect(await winkHello({ show_after_toggle: true }, 'toggle')).toBe(true);
    // Marking needs no config. The next line has the profile trigger switched on, so its false
    // comes from this mark alone.
    start({}).setWinkHello();
    expect(await winkHello({ show_after_profile: true }, 'profile')).toBe(false);
  });

  it('comes again after a profile when members are asked anew, until that one was sent', async () => {
    start({}).setWinkHello();
    // `retarget_at` brings the hello back only after a profile; the toggle stays quiet although
    // `show_after_toggle` is set.
    expect(await winkHello(again, 'toggle')).toBe(false);
    expect(await winkHello(again, 'profile')).toBe(true);
    // Sent by a record that carries the `retarget_at` date, this counts for the new round, unlike
    // the mark made above without it.
    start({ wink_hello_config: again }).setWinkHello();
    expect(await winkHello(again, 'profile')).toBe(false);
  });
});

it('keeps the special match theme on until the member switches it off', async () => {
  const json = { match_theme: 'ghost', enable_match_theme_toggle: true };
  const me = start(json);
  expect(await me.showThemeSwitch()).toMatchObject({
    showThemeSwitch: true,
    showSpecialTheme: true,
  });
  me.setThemeSwitch(false);
  expect(await me.showThemeSwitch()).toMatchObject({ showSpecialTheme: false });
  expect(await start(json).showThemeSwitch()).toMatchObject({
    showThemeSwitch: true,
    showSpecialTheme: false,
  });
  expect(await start({ match_theme: 'default' }).showThemeSwitch()).toMatchObject({
    showSpecialTheme: false,
  });
});

it('locks the star tab until the mission is done', async () => {
  const json = { enable_star_unlock_mission: true, tabs: ['match'] };
  const me = start(json);
  expect([await me.isStarTabLocked(), me.isStarMissionCompleted()]).toEqual([true, false]);
  me.setStarUnlockMissionCompletedFlag();
  expect([await me.isStarTabLocked(), me.isStarMissionCompleted()]).toEqual([false, true]);
  expect(await start(json).isStarTabLocked()).toBe(false);
  // For administrators the stored completion does not count, so the tab is locked again at a new
  // start.
  expect(await start({ ...json, is_admin: true }).isStarTabLocked()).toBe(true);
  expect(await start({}).isStarTabLocked()).toBe(false);
});

describe('prices', () => {
  it('asks for the invitation until its present price is confirmed', async () => {
    const at = (invitation_price: number, coin = 100) =>
      start({ coin, match_restriction_config: { invitation_price } });
    const me = at(10);
    expect(await me.shouldShowMatchInvitationPrice()).toBe(true);
    me.setMatchInvitationPriceFlag();
    expect(await me.shouldShowMatchInvitationPrice()).toBe(false);
    expect(await at(10).shouldShowMatchInvitationPrice()).toBe(false);
    expect(await at(20).shouldShowMatchInvitationPrice()).toBe(true);
    // The price of 10 was confirmed above, but 10 is more than the 9 cans left, and that is
    // checked before any confirmation.
    expect(await at(10, 9).shouldShowMatchInvitationPrice()).toBe(true);
  });

  it('asks for a host until that price is confirmed, and never on a list without prices in cans', async () => {
    const me = start({});
    expect(await me.shouldShowAngelPrice(20)).toBe(true);
    me.setAngelPriceFlag(20);
    expect(await me.shouldShowAngelPrice(20)).toBe(false);
    // Only one agreed price is kept: the run memory holds 20, so 30 does not match and is asked
    // for.
    expect(await me.shouldShowAngelPrice(30)).toBe(true);
    expect(await start({}).shouldShowAngelPrice(20)).toBe(false);
    const grid = { premium_chat_grid_config: { price_variant: 'cans' } };
    // 30 was never agreed to. The "cans" variant answers before confirmations are looked up, and
    // only for voice calls, which is the default here.
    expect(await start(grid).shouldShowAngelPrice(30)).toBe(false);
  });

  // Each expected pair is whether to ask, then whether waiting may go on unasked. In "too dear",
  // 200 exceeds the 100 cans, so it asks and may not go on. "off" has price 0 as well, which shows
  // that `enabled` is checked before a free price.
  test.each([
    ['free', { price: 0 }, {}, [false, true]],
    ['for VIPs', { price: 10 }, { membership: { is_premium: true } }, [false, true]],
    ['too dear', { price: 200 }, {}, [true, false]],
    ['off', { price: 0, enabled: false }, {}, [false, false]],
    ['not confirmed', { price: 10 }, {}, [true, false]],
  ])('background waiting %s', async (_, config, more, expected) => {
    const background_waiting_config = { enabled: true, ...config };
    const me = start({ coin: 100, background_waiting_config, ...more });
    expect([await me.shouldShowBGWaitingPrice(), await me.getBGWaitingLastValue()]).toEqual(
      expected,
    );
  });

  it('remembers that background waiting was confirmed and later switched off', async () => {
    const json = { coin: 100, background_waiting_config: { enabled: true, price: 10 } };
    start(json).setBGWaitingPriceFlag();
    const me = start(json);
    expect([await me.shouldShowBGWaitingPrice(), await me.getBGWaitingLastValue()]).toEqual([
      false,
      true,
    ]);
    // Only `value` changes; the agreed price of 10 is kept. Therefore the member is not asked
    // again, yet waiting no longer goes on by itself.
    await me.setBGWaitingValue(false);
    expect([await me.shouldShowBGWaitingPrice(), await me.getBGWaitingLastValue()]).toEqual([
      false,
      false,
    ]);
  });
});

it('asks for prices, shows no hints and never fails when the storage does', async () => {
  brokenStorage();
  const me = start({
    coin: 100,
    enable_star_tab_intro: true,
    enable_star_unlock_mission: true,
    match_restriction_config: { invitation_price: 10 },
    background_waiting_config: { enabled: true, price: 10 },
    premium_chat_config: { enabled: true },
    nps_config: { enabled: true, scenario: 'login' },
  });
  // A failed read counts as not agreed and is not remembered as an answer, so the price is asked
  // for. Hints go the other way: unable to tell whether they were shown, they stay hidden.
  expect(await me.shouldShowMatchInvitationPrice()).toBe(true);
  expect(await me.shouldShowAngelPrice(20)).toBe(true);
  expect(await me.shouldShowBGWaitingPrice()).toBe(true);
  expect(await me.getBGWaitingLastValue()).toBe(false);
  expect(await me.shouldShowStarTabIntro()).toBe(false);
  expect(await me.shouldShowTopicHint()).toBe(false);
  expect(await me.shouldShowCansRewardHint()).toBe(false);
  expect(await me.shouldShowNPSSurvey()).toBe(false);
  expect(await me.getHasShowConfirmAgeDialog()).toBe(false);
  expect(await me.isFlyingMode()).toBe(false);
  expect(await me.enableFlyingMode(true)).toBe(true);
  // The run memory carries the new value even though storage rejects; the star tab below is
  // unlocked in the same way.
  expect(await me.isFlyingMode()).toBe(true);
  expect(await me.isStarTabLocked()).toBe(true);
  me.setStarUnlockMissionCompletedFlag();
  expect(await me.isStarTabLocked()).toBe(false);
});
