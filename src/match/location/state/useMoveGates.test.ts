/*
 * Checks which presses get through the two gates, for combinations of membership and access to the
 * phone's place. Each outcome is pushed to one list, whose joined text is compared with the table:
 * first the press for home, then the one for away.
 */
import { renderHook } from '@testing-library/react';
import { session } from '@/core/session/state';
import { User } from '@/models/User';
import type { Navigator } from '@/platform/navigator/types';
import { PurchaseController } from '@/purchase/PurchaseController';
import { PresetDialogs } from '@/ui/dialogs/PresetDialogs';
import { findOwnPlace } from './matchPlaces';
import { useMoveGates } from './useMoveGates';

jest.mock('./matchPlaces', () => ({ findOwnPlace: jest.fn() }));
const askForAccess = jest.spyOn(PresetDialogs, 'locationDialog').mockImplementation();
const navigator = {} as Navigator;

it.each([
  ['the plan and access', { is_match_premium: true }, Promise.resolve(true), 'home away'],
  ['access only', {}, Promise.resolve(true), 'home offer'],
  ['the plan only', { is_match_premium: true }, Promise.resolve(false), 'access access'],
  ['a phone that is still looking', {}, new Promise<boolean>(() => {}), 'home offer'],
])('lets members move who have %s', async (_, membership, found, outcome) => {
  const happened: string[] = [];
  askForAccess.mockImplementation((() => happened.push('access')) as never);
  jest
    .spyOn(PurchaseController.prototype, 'showIntro')
    .mockImplementation(async () => void happened.push('offer'));
  session.user = Object.assign(new User(), { membership });
  // Prepared before the hook is rendered, because the hook asks for the place by itself.
  jest.mocked(findOwnPlace).mockReturnValueOnce(found);
  const { result } = renderHook(() => useMoveGates(navigator));
  // Lets the settled promise reach the hook's ref before the presses. The promise that never
  // settles leaves the ref at false, so home is still allowed.
  await Promise.resolve();
  await Promise.resolve();

  result.current.inReach('home', () => happened.push('home'))();
  result.current.withPlan('away', () => happened.push('away'))();
  expect(happened.join(' ')).toBe(outcome);
});
