/*
 * Checks what `User` derives from its server fields: texts, offers, verification, privileges and
 * call coupons. Members are built through `ModelMapper`, so the server keys are tested along with
 * the methods. Many answers also depend on the session's country or on the clock, and both are set
 * anew before each test.
 */
import { session } from '@/core/session/state';
import { loadStrings } from '@/i18n/Strings';
import { ModelMapper } from './ModelMapper';
import { Privilege } from './Privilege';
import { User } from './User';

/**
 * The cast removes the null that the mapper gives for what is no object; every case here passes an
 * object.
 */
const member = (json: object) => ModelMapper(json, User) as User;

const NOW = Date.parse('2026-03-01T12:00:00Z');
/**
 * A time relative to the fixed clock, as ISO text; negative seconds lie in the past.
 */
const inSeconds = (seconds: number) => new Date(NOW + seconds * 1000).toISOString();

beforeAll(() => loadStrings('en'));
beforeEach(() => {
  // With the clock standing still at `NOW`, a window can be tested one second either side of its
  // end.
  jest.useFakeTimers({ now: NOW });
  session.countryCode = 'TW';
});
afterEach(() => jest.useRealTimers());

describe('in words', () => {
  // Distances are in kilometres and are cut, not rounded: 12.9 shows as 12 km. In the US 12.6 km
  // is about 7.8 miles and shows as 7, while 1 km, about 0.6 miles, still shows as 1. The last
  // column stays metric in each country.
  test.each([
    [80.5, 'TW', '80 km', 'Ada, 21y, Female, 80 km'],
    [12.9, 'TW', '12 km', 'Ada, 21y, Female, 12 km'],
    [0.999, 'TW', '999 m', 'Ada, 21y, Female, 999 m'],
    [12.6, 'US', '7 mi.', 'Ada, 21y, Female, 12 km'],
    [1, 'US', '1 mi.', 'Ada, 21y, Female, 1 km'],
    [0, 'TW', '0 m', 'Ada, 21y, Female, 0 m'],
    [null, 'TW', '', 'Ada, 21y, Female'],
  ])('%s km away in %s', (distance, country, own, fixed) => {
    session.countryCode = country;
    const ada = member({ name: 'Ada', age: 21, gender: false, distance });
    expect(ada.distanceDisplay()).toBe(own);
    expect(ada.display()).toBe(fixed);
  });

  it('names age, gender and interests', () => {
    const ben = member({
      name: 'Ben',
      age: 30,
      gender: true,
      interests: [{ title: 'a' }, { title: 'b' }],
    });
    expect(ben.display2()).toBe('Ben, 30, ♂\uFE0E');
    expect(ben.displayIntro()).toBe('Male, 30Y');
    expect(ben.ageDisplay()).toBe('30Y ');
    expect(ben.getInterests()).toBe('a,b');
    // The mapper leaves a null name unset, and a member without a name still needs to give its
    // details.
    expect([ben.needInfo(), member({ name: null }).needInfo()]).toEqual([false, true]);
  });
});

describe('offers', () => {
  // A sale of 60 seconds that began `started` seconds ago; a negative number means it has yet to
  // begin. `more` adds or replaces server fields.
  const sale = (started: number, more = {}) =>
    member({
      limited_sell_config: { enabled: true, start_time: inSeconds(-started), time_limit: 60 },
      ...more,
    });

  it('runs the limited sale inside its window, for members without the plans', () => {
    // 59 seconds in, the sale still runs; at 61 it is over, and at -1 it starts a second from now.
    expect([sale(59), sale(61), sale(-1)].map((user) => user.shouldShowLimitedSell())).toEqual([
      true,
      false,
      false,
    ]);
    expect(sale(59, { membership: { is_star_premium: true } }).shouldShowStarLimitedSell()).toBe(
      false,
    );
    expect(sale(59, { hide_free_trial: true }).shouldShowMatchLimitedSell()).toBe(false);
  });

  // `assigned_at` counts Unix seconds, hence the division. Assigned 9 seconds ago with a limit of
  // 10, the offer shows; at 9.5 it no longer does, although half a second remains. In the third
  // case v3 is disabled and the running v2 offer counts.
  test.each([
    [
      {
        iap_introductory_config_v3: { enabled: true, assigned_at: NOW / 1000 - 9, time_limit: 10 },
      },
      true,
    ],
    [
      {
        iap_introductory_config_v3: {
          enabled: true,
          assigned_at: NOW / 1000 - 9.5,
          time_limit: 10,
        },
      },
      false,
    ],
    [
      {
        iap_introductory_config_v3: { enabled: false, assigned_at: 0, time_limit: 1 },
        iap_introductory_config_v2: { enabled: true, assigned_at: NOW / 1000, time_limit: 10 },
      },
      true,
    ],
    [{}, false],
  ])('introductory offer %#', (json, shown) => {
    expect(member(json).shouldShowIntroductorySell()).toBe(shown);
  });

  it('treats a member without settings as one without plans and features', () => {
    const nobody = member({});
    expect(nobody.isAnyPremium()).toBe(false);
    expect(nobody.isLiveReady()).toBe(false);
    expect(nobody.hasInfiniteMatchCall()).toBe(false);
    expect(nobody.shouldBlockCans()).toBe(false);
    expect(nobody.needVerified('C')).toBe(false);
  });
});

// The group must match the one asked for and the country must be TW. With
// `membership_verification` set, `premium_enabled` is needed as well.
test.each([
  [{ enabled: true, group: 'C' }, 'TW', true],
  [{ enabled: true, group: 'B' }, 'TW', false],
  [{ enabled: true, group: 'C' }, 'JP', false],
  [{ enabled: true, group: 'C', membership_verification: true }, 'TW', false],
  [{ enabled: true, group: 'C', membership_verification: true, premium_enabled: true }, 'TW', true],
])('SMS verification %j in %s', (sms_verification_config, country, needed) => {
  session.countryCode = country;
  expect(member({ sms_verification_config }).needVerified('C')).toBe(needed);
});

// The level in the settings is the lowest that grants: 6 is enough for `noble_gift`, 5 is not.
// What has no level there, such as `badge` or an unknown bullet type, is not granted even at 11.
test.each([
  [{ type: Privilege.noble_gift }, 5, false],
  [{ type: Privilege.noble_gift }, 6, true],
  [{ type: Privilege.badge }, 11, false],
  [{ type: Privilege.bullet_comment, bullet_type: 'gold' }, 3, true],
  [{ type: Privilege.bullet_comment, bullet_type: 'unheard' }, 11, false],
])('privilege %j at VIP level %i', (privilege, vip_badge_level, granted) => {
  const v_level_privilege = { noble_gift: 6, bullet_comment: { gold: 3 } };
  expect(member({ vip_badge_level, v_level_privilege }).checkVLevelPrivilege(privilege)).toBe(
    granted,
  );
});

it('hints at the fast match only to men without the match plan, and not again after that', () => {
  const ben = member({
    gender: true,
    enable_speed_up: true,
    membership: { is_match_premium: false },
  });
  expect(ben.shouldShowFastMatchHint()).toBe(true);
  ben.membership = { is_match_premium: true };
  expect(ben.shouldShowFastMatchHint()).toBe(false);
  // The same `ben` goes through all three checks, so their order matters: the plan is gone again
  // here, yet the hint stays away.
  ben.membership = {};
  expect(ben.shouldShowFastMatchHint()).toBe(false);
});

describe('call coupons', () => {
  const host = member({ id: 5, is_angel: true });

  it('pays with the first usable coupon and notices when it expires', () => {
    const me = member({ premium_chat_grid_config: { enabled: true } });
    // Coupon 1 has expired, coupon 2 is good for ten more seconds, and coupon 3 is unexpired but
    // already redeemed with member 6.
    me.setAngelFreeCoupons({
      meta: { valid_count: 2 },
      data: [
        { id: 1, expires_at: inSeconds(-1) },
        { id: 2, expires_at: inSeconds(10) },
        { id: 3, expires_at: inSeconds(20), redeemed_at_user_id: '6', redeemed_at: inSeconds(-5) },
      ],
    });
    expect(me.getLatestCallCouponID()).toBe(2);
    expect(me.shouldShowFreeAngel(false, host)).toBe(true);
    expect(me.isAngelCallCouponAvailable(member({ id: 6 }))).toBe(false);
    expect(me.isAngelCallCouponAvailable(member({ id: 7, disallow_angel_coupon: true }))).toBe(
      false,
    );
    expect(me.isAngelCallCouponAvailable(host)).toBe(true);
    // One is left although `valid_count` said 2: only coupon 2 is neither expired nor redeemed.
    expect(me.angelCallCouponCount).toBe(1);

    // A second after coupon 2 ran out. Coupon 3 would last until 20 seconds but is redeemed, so no
    // id is left to pay with.
    jest.setSystemTime(NOW + 11_000);
    expect(me.shouldShowFreeAngel(false, host)).toBe(false);
    expect(me.isAngelCallCouponAvailable(host)).toBe(false);
    expect(me.getLatestCallCouponID()).toBeNull();
  });

  it('hints at them every five minutes at most', () => {
    const me = member({ premium_chat_grid_config: { enabled: true } });
    // The coupon lasts an hour, so it cannot expire during the five minutes tested here.
    const data = [{ id: 1, expires_at: inSeconds(3600) }];
    me.setAngelFreeCoupons({ meta: { valid_count: 1 }, data });
    expect(me.shouldShowAngelCouponHint()).toBe(true);
    // The pause counts from this call.
    me.setShowAngelCouponHintTimestamp();
    expect(me.shouldShowAngelCouponHint()).toBe(false);
    // Moves the faked clock one millisecond past the five minutes.
    jest.advanceTimersByTime(300_001);
    expect(me.shouldShowAngelCouponHint()).toBe(true);
  });
});
