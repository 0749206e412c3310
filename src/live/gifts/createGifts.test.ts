import { ApiClient } from '@/api/ApiClient';
import { ServerError } from '@/api/ServerError';
import { session } from '@/core/session/state';
import { loadStrings } from '@/i18n/Strings';
import { User } from '@/models/User';
import type { Navigator } from '@/platform/navigator/types';
import { Alerts } from '@/ui/dialogs/Alerts';
import { type LiveRoom, RoomCore } from '../room/Room';
import { createGifts } from './createGifts';

const client = ApiClient.sharedInstance();
const given = jest.spyOn(client, 'givePresent');
const counted = jest.spyOn(client, 'fetchCoin');
const alerted = jest.spyOn(Alerts, 'alert').mockReturnValue();
const send = jest.fn();
const rose = { name: 'rose', gift_name: 'Rose', coin: 20 };
const lost = () => new ServerError({ answered: false });

function openRoom() {
  session.user = Object.assign(new User(), { id: 7, coin: 100 });
  const host = Object.assign(new User(), { id: 1, name: 'Mina' });
  const room = new RoomCore({ user: host }, {} as Navigator) as LiveRoom;
  const messages = { play() {}, send, payload: () => ({}), append() {} };
  return createGifts(Object.assign(room, { messages }) as unknown as LiveRoom);
}

beforeAll(() => loadStrings('en'));
beforeEach(() => jest.clearAllMocks());

it('shows a gift that was paid though its answer was lost, and takes nothing twice', async () => {
  const gifts = openRoom();
  given.mockRejectedValueOnce(lost());
  counted.mockResolvedValue(80);
  expect(await gifts.sendGift(rose)).toBe(true);
  expect([send.mock.calls.length, session.user?.coin]).toEqual([1, 80]);

  // Nobody can tell at first.
  given.mockRejectedValueOnce(lost());
  counted.mockRejectedValueOnce(lost()).mockResolvedValue(60);
  expect(await gifts.sendGift(rose)).toBe(false);
  expect(alerted).toHaveBeenCalledTimes(1);
  expect(await gifts.sendGift(rose)).toBe(true);
  expect([given.mock.calls.length, session.user?.coin]).toEqual([2, 60]);
});

it('gives nothing that the service refuses', async () => {
  const gifts = openRoom();
  given.mockRejectedValueOnce(new ServerError({ message: 'Sold out' }));
  expect(await gifts.sendGift(rose)).toBe(false);
  expect(alerted).toHaveBeenCalledWith('Sold out', '', expect.anything());
  expect([send.mock.calls.length, counted.mock.calls.length]).toEqual([0, 0]);
});
