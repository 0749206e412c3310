/*
 * Checks which verdict a start gets, by calling judgeStart with a fresh member and a mocked API
 * client. A table row supplies the member's fields, the requested type and the server's answers,
 * and ends with the expected verdict. The member reaches the code through the shared session.user,
 * so it has to be set before the call. A separate test covers the staged partner, whose flags must
 * change between two calls.
 */
import { session } from '@/core/session/state';
import { User } from '@/models/User';
import { judgeStart, type Verdict } from './startGates';

/**
 * Jest lifts jest.mock above the imports and lets its factory refer to outer variables whose names
 * begin with "mock", so the prefix has to stay.
 */
const mockServer = {
  fetchUserCoin: jest.fn(),
  correctTime: jest.fn(),
  checkAwesomeMatch: jest.fn(),
};
jest.mock('@/api/ApiClient', () => ({ ApiClient: { sharedInstance: () => mockServer } }));

/**
 * Half past the hour tells the two sides of a closing hour apart: with 22 to 2, hour 1 gives
 * 01:30, which is open, and hour 2 gives 02:30, which is not.
 */
const at = (hour: number) => ({ time: `2027-03-01T${String(hour).padStart(2, '0')}:30:00.000` });
/**
 * The price is 10, so a balance of 10 is just enough and 9 is refused.
 */
const daily = { enableDailyLimit: true, dailyLimitConfig: { cans_per_match: 10 } };
const filter = { enabledFilterLimit: true, genderFilterConfig: { cans_per_match: 10 } };
const school = (start: number, end: number) => ({
  schoolMatchConfig: { open_period: { start, end } },
});
/**
 * A negative ms puts the end of the trial in the past while available stays true, which tests the
 * two conditions separately.
 */
const trial = (available: boolean, ms: number) => ({
  matchTimeRestrictionConfig: {
    enabled: true,
    available,
    trial_ends_at: new Date(Date.now() + ms).toISOString(),
  },
});
/**
 * Added to a daily limit, this shows that the first gate that applies decides alone: the missing
 * ticket no longer matters.
 */
const noTicket = { enableMatchTicket: true, matchTicket: 0 };
const plan = { membership: { is_match_premium: true } };
const premium = { membership: { is_premium: true } };

interface Given {
  type?: string;
  /** The server's answers; missing when it is silent. */
  coin?: number;
  hour?: number;
}
const plain: Given = {};
const atSchool = (hour?: number): Given => ({ type: 'school_match', hour });

it.each<[string, Partial<User>, Given, ...Verdict]>([
  ['a plain start', {}, { type: 'normal_chat' }, 'join', 'normal_chat'],
  ['no phone', { enableMatchSMSVerification: true }, plain, 'pretend', { to: 'onSMSVerification' }],
  ['a daily limit, no ticket', { ...daily, ...noTicket }, { coin: 10 }, 'join', 'withDailyLimit'],
  ['a daily limit without cans', daily, { coin: 9 }, 'refused', 'onCoinNotSufficient'],
  ['a daily limit and no answer', daily, plain, 'refused', 'onCoinNotSufficient'],
  ['a daily limit and premium', { ...daily, ...premium }, plain, 'join', 'withDailyLimit'],
  ['a filter for everybody', { ...filter, orientation: 3 }, plain, 'join', 'withFilterLimit'],
  [
    'a filter, no cans',
    { ...filter, orientation: 2 },
    { coin: 0 },
    'refused',
    'onGenderCoinNotSufficient',
  ],
  ['a ticket', { ...noTicket, matchTicket: 1 }, plain, 'join', undefined],
  ['no ticket', noTicket, plain, 'refused', undefined],
  ['a plan instead', { ...noTicket, ...plan }, plain, 'join', undefined],
  ['a trial', trial(true, 5_000), plain, 'join', undefined],
  ['a trial that is over', trial(true, -5_000), plain, 'refused', undefined],
  ['no trial', trial(false, 5_000), plain, 'refused', undefined],
  ['a school at night', school(22, 2), atSchool(1), 'join', 'school_match'],
  ['a school later', school(22, 2), atSchool(2), 'refused', 'onSchoolMatchNotAvailable'],
  ['a school always', school(9, 9), atSchool(4), 'join', 'school_match'],
  ['a school and no answer', school(9, 9), atSchool(), 'refused', 'onSchoolMatchNotAvailable'],
])('judges %s', async (_, fields, { type, coin, hour }, ...verdict) => {
  // Silence is a rejected promise, which judgeStart counts as a closed gate. The test is for
  // undefined, so a balance of 0 is still an answer.
  const answer =
    <T>(value: T, reply: object) =>
    async () => {
      if (value === undefined) throw new Error('No answer');
      return reply;
    };
  mockServer.fetchUserCoin.mockImplementation(answer(coin, { coin }));
  // The 0 merely keeps the reply well formed; without an hour the mock throws before using it.
  mockServer.correctTime.mockImplementation(answer(hour, at(hour ?? 0)));
  session.user = Object.assign(new User(), fields);
  expect(await judgeStart(type)).toEqual(verdict);
});

it('stages a special partner once', async () => {
  session.user = Object.assign(new User(), { enableSweetChild: true });
  mockServer.checkAwesomeMatch.mockResolvedValue({ name: 'Momo' });
  expect(await judgeStart()).toEqual([
    'pretend',
    { to: 'onFakeMatchSuccess', mate: { name: 'Momo' } },
  ]);
  // The mock would still offer Momo, so a plain join shows that the first call cleared the
  // member's flags.
  expect(await judgeStart()).toEqual(['join', undefined]);
});
