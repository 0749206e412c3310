/*
 * Checks when the daily mission is offered, with the dialog replaced by a mock that notes each
 * mission's id. One test goes through a sign-out during loading, an offer that is not repeated,
 * and a failed claim that brings the offer back.
 */
import { ApiClient } from '@/api/ApiClient';
import { MainScreen } from '@/core/mainScreen/MainScreen';
import { forgetSession } from '@/core/session/forget';
import { session } from '@/core/session/state';
import { User } from '@/models/User';
import type { Navigator } from '@/platform/navigator/types';
import { offerDailyMission, prepareDailyMission } from './offerDailyMission';

/**
 * Jest lifts the mock above the imports and lets its factory use outer variables whose names begin
 * with `mock`.
 */
const mockShown: number[] = [];
let mockFail = () => {};
jest.mock('../components/DailyMission', () => ({
  showDailyMission(_: unknown, { id }: { id: number }, { onFailed }: { onFailed: () => void }) {
    mockShown.push(id);
    mockFail = onFailed;
  },
}));

const missions = jest.spyOn(ApiClient.sharedInstance(), 'fetchMissionList');
/**
 * `require_count` has to be 1: with the default of 0 the mission would not count as due.
 */
const due = (id: number) => ({
  mission_status: [{ id, rule_condition: 'app_login', require_count: 1 }],
});

function open() {
  session.user = Object.assign(new User(), { loginMissionEnabledConfig: { enabled: true } });
  return new MainScreen({} as Navigator);
}

it('offers the pearls of the day until they are had, and none of who has just signed out', async () => {
  let answer = (_: object) => {};
  missions.mockReturnValueOnce(
    new Promise((resolve) => {
      answer = resolve as typeof answer;
    }),
  );
  const before = open();
  const isPrepared = prepareDailyMission(before);
  before.close();
  await forgetSession();
  const screen = open();
  // The first member's answer arrives when that screen is closed and another member is in. It must
  // not be kept, so the offer below is false.
  answer(due(1));
  await isPrepared;
  expect(await offerDailyMission(screen)).toBe(false);

  missions.mockResolvedValue(due(2) as never);
  await prepareDailyMission(screen);
  // The first offer uses the mission up; the second finds the day known but nothing left to show.
  expect([await offerDailyMission(screen), await offerDailyMission(screen)]).toEqual([true, false]);
  // A failed claim forgets the day. Without that, the next preparation would return early and the
  // pearls could not be offered again.
  mockFail();
  await prepareDailyMission(screen);
  expect([await offerDailyMission(screen), await offerDailyMission(screen)]).toEqual([true, false]);
  expect(mockShown).toEqual([2, 2]);
});
