/*
 * Takes a newcomer through both offers in their order: first the hosts to follow, then the gift
 * that leads into a room. Session flags link the two, so the test asks for the offers out of turn
 * as well and expects a refusal.
 */
import { fireEvent, screen as page } from '@testing-library/react';
import { ApiClient } from '@/api/ApiClient';
import { ServerError } from '@/api/ServerError';
import { MainScreen } from '@/core/mainScreen/MainScreen';
import { session } from '@/core/session/state';
import { User } from '@/models/User';
import { OPENING_MS } from '@/ui/dialogs/LightBoxBuilder';
import { isOpen, pass, press, startPhone } from '@/ui/dialogs/testPhone';
import { offerLiveGift, offerStreamers } from './welcomeNewcomers';

const mockJoin = jest.fn();
jest.mock('@/core/tracking/reportEvent');
jest.mock('@/platform/alerts', () => ({ alert: jest.fn() }));
// Keeps just the host's id, so the room that would be opened can be read from the calls.
jest.mock('@/live/openLiveRoom', () => ({ joinAngelRadio: (host: User) => mockJoin(host.id) }));

const client = ApiClient.sharedInstance();
const follow = jest.spyOn(client, 'batchFollowUser');
/**
 * By default a host has a room; `fields` can take it away, as for F below.
 */
const host = (id: string, fields = {}) =>
  Object.assign(new User(), { id, name: id, peepRoomName: id, peepRoomHistoryId: 1, ...fields });

it('lets newcomers follow hosts, and then leads them into a room', async () => {
  const screen = new MainScreen(await startPhone());
  // Passes the opening time even when nothing was offered, so that an open dialog is ready for
  // presses.
  const offer = async (occasion: typeof offerStreamers) => {
    const isOffered = await occasion(screen);
    await pass(OPENING_MS);
    return isOffered;
  };
  session.user = Object.assign(new User(), { enabledRecommendedStreamerPopup: { enabled: true } });
  session.freeGift = { name: 'star' };
  jest
    .spyOn(client, 'fetchRecommendStreamersList')
    .mockResolvedValue(['A', 'B', 'C'].map((id) => host(id)));
  // E alone has both a contract and a room. D lacks the one and F the other, so the result is
  // certain although the hosts are shuffled.
  jest
    .spyOn(client, 'fetchProfessionHotStreamers')
    .mockResolvedValue([
      host('D'),
      host('E', { streamerLevelInfo: { isContracted: true } }),
      host('F', { peepRoomName: undefined, streamerLevelInfo: { isContracted: true } }),
    ]);

  // The gift is refused at first because the recommendation has not been answered yet.
  expect([await offer(offerLiveGift), await offer(offerStreamers)]).toEqual([false, true]);
  const turn = (name: string) => fireEvent.click(page.getByRole('checkbox', { name }));
  // Out and in again moves A to the end, which explains the order B, C, A further down.
  turn('A');
  turn('A');
  follow.mockRejectedValueOnce(new ServerError({ message: 'Busy' })).mockResolvedValue({});
  press('Done');
  await pass(0);
  // After the failed request the dialog is still open and not marked as shown.
  expect([isOpen('Recommend for you'), session.hasShownRadioStreamerRecommendPromotion]).toEqual([
    true,
    false,
  ]);
  press('Done');
  await pass(0);
  expect(isOpen('Recommend for you')).toBe(false);
  const followed = follow.mock.calls.map(([{ other_user_ids }]) => other_user_ids.join());
  // Both requests carry the same list: the failure did not reset the choice.
  expect(followed).toEqual(Array(2).fill('B,C,A'));

  expect([await offer(offerStreamers), await offer(offerLiveGift)]).toEqual([false, true]);
  press('Enter and claim');
  expect(mockJoin.mock.calls).toEqual([['E']]);
  // The gift is told once in a session, so a further offer is refused.
  expect(await offer(offerLiveGift)).toBe(false);
  jest.useRealTimers();
});
