/*
 * Checks the filter module against a mocked service: what is sent, what is shown while requests
 * overlap, and what remains after a refusal. The tests share one session user, renewed before each
 * test, because matchFilter reads it and updateFilter writes it.
 */
import { ApiClient } from '@/api/ApiClient';
import { changeUser } from '@/core/session/member';
import { session } from '@/core/session/state';
import { User } from '@/models/User';
import { Alerts } from '@/ui/dialogs/Alerts';
import { matchFilter, mendAges, updateFilter } from './matchFilter';

jest.mock('@/core/decorations/showDecorations');
const send = jest.spyOn(ApiClient.sharedInstance(), 'meFilterUpdate');
const fail = jest.spyOn(Alerts, 'failure').mockImplementation();

beforeEach(() => {
  jest.clearAllMocks();
  session.user = Object.assign(new User(), { favorLanguages: [1] });
});

it('sends what is changed alone, also when an older record of the member comes meanwhile', async () => {
  // A record with the old language lands while the request is under way. The language returns to 6
  // because this change owns it, while orientation 2 stays, as the change doesn't name it.
  send.mockImplementationOnce(async () => {
    changeUser({ favorLanguages: [1], orientation: 2 });
    return {};
  });
  expect(await updateFilter({ favor_languages: [6] })).toBe(true);
  expect(send).toHaveBeenCalledWith({ favor_languages: [6] });
  expect(matchFilter()).toMatchObject({ favor_languages: [6], orientation: 2 });
});

it('asks for everybody instead of ages that no scale has', () => {
  send.mockResolvedValueOnce({});
  Object.assign(session.user ?? {}, { favorAgeMin: 16, favorAgeMax: 60 });
  mendAges();
  expect(send).not.toHaveBeenCalled();
  expect(matchFilter()).toMatchObject({ favor_age_min: 18, favor_age_max: 55 });

  // A youngest age of 55 leaves no span below the top of the scale, so 18 to 55 is sent. The 16
  // above was below it and needed no request.
  Object.assign(session.user ?? {}, { favorAgeMin: 55, favorAgeMax: 70 });
  mendAges();
  expect(send.mock.calls).toMatchObject([[{ favor_age_min: 18, favor_age_max: 55 }]]);
});

it.each([
  ['the first change is refused', [false, true], 2],
  ['the second change is refused', [true, false], 1],
  ['both are refused', [false, false], 3],
])('shows what the service has: %s', async (_, answers, orientation) => {
  // The answers are queued in the order of the calls, which holds because updateFilter sends the
  // second change after the first has ended.
  for (const isTaken of answers)
    if (isTaken) send.mockResolvedValueOnce({});
    else send.mockRejectedValueOnce(new Error('No'));
  const outcomes = await Promise.all([
    updateFilter({ orientation: 1 }),
    updateFilter({ orientation: 2 }),
  ]);
  expect(outcomes).toEqual(answers);
  expect(fail).toHaveBeenCalledTimes(answers.filter((isTaken) => !isTaken).length);
  expect(matchFilter().orientation).toBe(orientation);
});
