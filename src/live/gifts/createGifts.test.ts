/*
 * Checks how gifts are paid, announced, counted and offered, with the calls to the service
 * replaced by spies. `keyedService` plays the service, and the words pushed to its `line` make
 * attempts fail. The tests then compare how often something was paid with what `say` received. The
 * spies and the session are shared, so each test opens a room of its own first.
 */
import { ApiClient } from '@/api/ApiClient';
import { ServerError } from '@/api/ServerError';
import { EventBus } from '@/core/EventBus';
import { openWishes } from '@/core/openWishes';
import { renewUser } from '@/core/renewUser';
import { session } from '@/core/session/state';
import { keyedService } from '@/core/testing/keyedService';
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
const say = jest.fn();
const rose = { name: 'rose', gift_name: 'Rose', coin: 20 };

/**
 * Each call puts a fresh member with 100 coins into the session and opens a room with another
 * person as host. The messages are a stub, so `say` records what the room would be told.
 */
function openRoom(regionId?: number) {
  session.user = Object.assign(new User(), { id: 7, coin: 100 });
  const host = Object.assign(new User(), { id: 1, name: 'Mina' });
  const room = new RoomCore({ user: host }, {} as Navigator) as LiveRoom;
  room.about.change({ regionId });
  const messages = { play() {}, say, append() {} };
  const gifts = createGifts(Object.assign(room, { messages }) as unknown as LiveRoom);
  return Object.assign(gifts, { close: () => room.close() });
}

beforeAll(() => loadStrings('en'));
// This clears the recorded calls but keeps the implementations, so a mocked answer lasts into
// later tests until it is replaced.
beforeEach(() => jest.clearAllMocks());

it('shows a gift once it is known to be paid, and pays once for each press', async () => {
  const gifts = openRoom();
  // Goes up with each real payment and travels in the answer, so a message can be matched to the
  // payment behind it.
  let payment = 0;
  const { line, operation } = keyedService(() => {
    payment += 1;
    return { success: true, name: 'rose', payment };
  });
  given.mockImplementation(operation as never);
  counted.mockResolvedValue(80);
  const shown = () => say.mock.calls.map(([message]) => message.payment);

  // The first press fails with one alert and no message. The second settles it: there is still one
  // payment in all, announced once, and the coins are the 80 that `fetchCoin` returns.
  line.push('lost', 'cut');
  expect(await gifts.sendGift(rose)).toBe(false);
  expect([alerted.mock.calls.length, shown()]).toEqual([1, []]);
  expect(await gifts.sendGift(rose)).toBe(true);
  expect([payment, shown(), session.user?.coin]).toEqual([1, [1], 80]);

  // The member does not press again. It was given all the same, and the next press is for another one.
  line.push('masked', 'cut');
  expect(await gifts.sendGift(rose)).toBe(false);
  // Settling brings the message for payment 2 without another press.
  await openWishes.settle();
  expect(shown()).toEqual([1, 2]);
  // Three more presses are three new wishes, so payments 3, 4 and 5 follow.
  for (const _ of [1, 2, 3]) expect(await gifts.sendGift(rose)).toBe(true);
  expect(shown()).toEqual([1, 2, 3, 4, 5]);
});

it('asks how many pearls there are before it refuses, and not again after a lost answer', async () => {
  const gifts = openRoom();
  // It costs 10 pearls, while the member from `openRoom` was given only coins.
  const shell = { name: 'shell', coin: 0, pearl: 10, likesCount: 10 };
  const give = jest.fn(() => ({ success: true, pearl: 0 }));
  const { line, operation } = keyedService(give);
  jest.spyOn(client, 'giveStreamRoomLikes').mockImplementation(operation as never);
  // Pearls won in a chest, and spent by the attempt whose answer is lost.
  const record = jest.spyOn(client, 'meShow');
  const me = (pearl: number) => Object.assign(new User(), { id: 7, pearl });
  // The first answer, 10 pearls, lets the gift go ahead. The second, 0, is for `renewUser` after
  // the pearls are spent.
  for (const pearl of [10, 0]) record.mockResolvedValueOnce(me(pearl));
  line.push('lost', 'cut');
  expect(await gifts.sendGift(shell)).toBe(false);
  await renewUser();
  expect(session.user?.pearl).toBe(0);

  // The session now says 0 pearls, yet this press succeeds because it finishes the attempt whose
  // answer was lost. The next one is a new wish and is refused, so `give` ran once in all.
  expect(await gifts.sendGift(shell)).toBe(true);
  record.mockResolvedValueOnce(me(0));
  expect(await gifts.sendGift(shell)).toBe(false);
  expect(give).toHaveBeenCalledTimes(1);
});

it('says of a present that the member owns that it brings nothing', async () => {
  given.mockResolvedValueOnce({ success: true, name: 'portrait' });
  const portrait = { name: 'portrait', coin: 520, isPersonalPresent: true };
  expect(await openRoom().sendGift(portrait)).toBe(true);
  // The message carries 0 coins although the gift's own price is 520.
  expect(say.mock.calls).toMatchObject([[{ gift: { name: 'portrait', coin: 0 } }]]);
});

it('counts at the end what was given in the last seconds', () => {
  const gifts = openRoom();
  // The events carry running totals and not additions, so the end result is 30 and not 40. The
  // second value shows only once the room is closed.
  for (const catnip_earned of [10, 30]) EventBus.emit('RadioRoomGiftInfo', { catnip_earned });
  const before = gifts.totals.get().giftCount;
  gifts.close();
  expect([before, gifts.totals.get().giftCount]).toEqual([10, 30]);
});

it('gives nothing that the service refuses', async () => {
  const gifts = openRoom();
  given.mockRejectedValueOnce(new ServerError({ message: 'Sold out' }));
  expect(await gifts.sendGift(rose)).toBe(false);
  // The service's own words become the title of the alert.
  expect(alerted).toHaveBeenCalledWith('Sold out', '', 'OK', undefined);
  expect(say).not.toHaveBeenCalled();
});

it('asks once for what may come out of the gifts of a region, whatever rooms one looks into', async () => {
  const ask = jest
    .spyOn(client, 'fetchGashaponPresents')
    .mockResolvedValue({ egg: [{ name: 'cat' }] });
  jest.spyOn(client, 'fetchUpgradePresents').mockResolvedValue({});
  // Four rooms lead to two requests: region 3 shares the answer for region 2, and the second visit
  // to 2 uses what is already there.
  for (const regionId of [2, 3, 2, 6]) {
    const { offer } = openRoom(regionId);
    offer.load();
    // `load` isn't awaited, so these two turns let the mocked answers arrive before the check.
    await Promise.resolve();
    await Promise.resolve();
    expect(offer.get().groups).toEqual({ egg: [{ name: 'cat' }] });
  }
  // Hong Kong uses Taiwan's gifts.
  expect(ask.mock.calls).toEqual([[{ region_id: 2 }], [{ region_id: 6 }]]);
});
