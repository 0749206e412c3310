/*
 * Plays through the unlocking of pictures with cans or a membership, on real pagers with a
 * replaced service. `unlock` stands for the charge and `look` for loading the profile, so the
 * tests can tell paying from fetching. Most watch three things: the calls to `unlock`, the pills
 * left on the screen, and whether the clear picture is in the page.
 */
import { act, cleanup, fireEvent, render, screen } from '@testing-library/react';
import { ApiClient } from '@/api/ApiClient';
import { ServerError } from '@/api/ServerError';
import { EventBus } from '@/core/EventBus';
import { forgetSession } from '@/core/session/forget';
import { changeUser } from '@/core/session/member';
import { session } from '@/core/session/state';
import { User } from '@/models/User';
import type { Navigator } from '@/platform/navigator/types';
import { pass, startPhone } from '@/ui/dialogs/testPhone';
import type { PictureLock } from './PictureLock';
import { PicturePager } from './PicturePager';

jest.mock('@/core/refreshUserCoin');
jest.mock('@/core/tracking/reportEvent');
/**
 * Jest moves `jest.mock` above the other code and lets its factories use outer variables only if
 * their names begin with `mock`. The arrays are touched when an alert or offer is shown, by which
 * time they exist.
 */
const mockAlerts: string[] = [];
jest.mock('@/platform/alerts', () => ({ alert: (title: string) => mockAlerts.push(title) }));
const mockOffers: string[] = [];
jest.mock('@/purchase/PurchaseController', () => ({
  PurchaseController: class {
    showCoin = async (scenario: string) => mockOffers.push(scenario);
    showIntro = async (kind: string) => mockOffers.push(kind);
  },
}));
const unlock = jest.spyOn(ApiClient.sharedInstance(), 'professionsUnlock');
const look = jest.spyOn(ApiClient.sharedInstance(), 'fetchProfessionUser');
const picture = (url: string) => ({ url, thumb: { url }, normal: { url }, asset: { url } });
const member = Object.assign(new User(), {
  profilePicture: picture('/1.png'),
  profilePictures: [picture('/clear.png')],
});

let navigator: Navigator;
beforeEach(async () => {
  navigator = await startPhone();
  await forgetSession();
  session.user = Object.assign(new User(), { id: 1, coin: 50 });
  // This forgets the calls but keeps the implementations, so the answers are set again below;
  // otherwise a refusal set by one test would last into the next.
  jest.clearAllMocks();
  mockAlerts.length = 0;
  mockOffers.length = 0;
  unlock.mockResolvedValue({ coin: 20 });
  look.mockResolvedValue(member);
});

/**
 * The lock begins at index 1 and the pager starts there, so the veiled picture is the one in view.
 */
const pictures = [{ source: { uri: '/1.png' } }, { source: { uri: '/veil.png' } }];
const lockOf = (ownerId: number, key: PictureLock['key'] = { cans: 30 }) => ({
  ownerId,
  from: 1,
  key,
});
/**
 * Several locks give several pagers at once, as when the same member's pictures are seen in two
 * places.
 */
const show = (...locks: PictureLock[]) =>
  render(
    locks.map((lock, place) => (
      <PicturePager
        // biome-ignore lint/suspicious/noArrayIndexKey: the same pictures may be seen twice
        key={place}
        navigator={navigator}
        pictures={pictures}
        lock={lock}
        start={1}
      />
    )),
  );
const pills = () => screen.queryAllByRole('button', { name: /^Unlock/ });
const press = (place = 0) => fireEvent.click(pills()[place] as HTMLElement);
const seen = (name: string) => document.body.innerHTML.split(name).length > 1;

// Three presses on two pagers of one owner must lead to a single charge. The 20 cans left are
// those in the service's answer.
it('opens pictures once for their price, wherever they are seen', async () => {
  show(lockOf(7), lockOf(7));
  press();
  press();
  press(1);
  await pass(0);
  expect(unlock.mock.calls.map(([id]) => id)).toEqual([7]);
  expect([pills().length, session.user?.coin]).toEqual([0, 20]);
  expect([seen('clear.png'), seen('veil.png')]).toEqual([true, false]);
});

it('does not charge again when the pictures did not come', async () => {
  // Only the first look fails. The payment has gone through by then, so the second press must
  // fetch the pictures without calling `unlock` again.
  look.mockRejectedValueOnce(new ServerError({ message: 'Please try again later' }));
  show(lockOf(7));
  press();
  await pass(0);
  expect([mockAlerts, pills().length]).toEqual([['Please try again later'], 1]);
  press();
  await pass(0);
  expect([pills().length, unlock.mock.calls.length]).toEqual([0, 1]);
});

it('opens what was paid for on another phone, though the cans are gone', async () => {
  // 10 cans are fewer than the price of 30, but the profile comes back without `isPicLocked`, so
  // there is neither an offer nor a charge.
  session.user = Object.assign(new User(), { id: 1, coin: 10 });
  show(lockOf(7));
  press();
  await pass(0);
  expect([mockOffers, unlock.mock.calls, seen('clear.png')]).toEqual([[], [], true]);
});

it('spends bought cans once, and only on those for whom they were bought', async () => {
  session.user = Object.assign(new User(), { id: 1, coin: 10 });
  // Here the profile is still locked, so too few cans lead to the offer.
  look.mockResolvedValue(Object.assign(new User(), member, { isPicLocked: true }));
  show(lockOf(7), lockOf(8), lockOf(8), lockOf(9, 'membership'), lockOf(10, undefined));
  press(1);
  await pass(0);
  expect([mockOffers, unlock.mock.calls]).toEqual([['unlock_profile'], []]);

  // The first pack had too few cans.
  await act(async () => EventBus.emit('CansBought', 'unlock_profile'));
  // The balance is still 10, so the event alone must not start a payment.
  expect(unlock).not.toHaveBeenCalled();
  act(() => changeUser({ coin: 110 }));
  await act(async () => EventBus.emit('CansBought', 'unlock_profile'));
  // The second event finds nothing left to pay for. Owner 8 is charged once, though two pagers
  // show those pictures, and the others aren't charged at all.
  await act(async () => EventBus.emit('CansBought', 'unlock_profile'));
  expect(unlock.mock.calls.map(([id]) => id)).toEqual([8]);
});

it('leaves the pictures locked when the service refuses, and says why', async () => {
  // The pill must stay after a refusal, so that the viewer can try again.
  unlock.mockRejectedValue(new ServerError({ message: 'You have insufficient cans' }));
  show(lockOf(7));
  press();
  await pass(0);
  expect([mockAlerts, pills().length]).toEqual([['You have insufficient cans'], 1]);
});

it('opens those that need a membership as soon as there is one', async () => {
  show(lockOf(9, 'membership'));
  press();
  expect(mockOffers).toEqual(['star_premium']);
  // The change of the user is enough: no further press is needed, and `unlock` is never called.
  await act(async () => changeUser({ membership: { is_star_premium: true } }));
  expect([pills().length, unlock.mock.calls.length, seen('clear.png')]).toEqual([0, 0, true]);

  // On the whole screen they are the same, though the profile was loaded before.
  cleanup();
  // A new pager gets the same lock as before, so the clear pictures must come from something that
  // outlives the first one.
  show(lockOf(9, 'membership'));
  expect([pills().length, seen('clear.png')]).toEqual([0, true]);
});
