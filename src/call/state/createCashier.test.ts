/*
 * Checks that the cashier passes an earning on only when the service's reply contains one.
 */
import { ApiClient } from '@/api/ApiClient';
import { RoomCall } from '@/models/RoomCall';
import { createCashier } from './createCashier';

it('judges no call by its earnings while the service tells none, since one of the two is away', async () => {
  const replies = [{ earning: 50 }, {}, { earning: 100 }];
  const ask = jest.spyOn(ApiClient.sharedInstance(), 'roomHistoriesAngelEarning');
  for (const reply of replies) ask.mockResolvedValueOnce(reply);
  const happen = jest.fn();
  const { askEarning } = createCashier(happen);
  // Awaiting each call pairs every second with its reply: 140 meets the empty one and raises
  // nothing.
  for (const second of [60, 140, 145]) await askEarning(new RoomCall(), second);
  expect(happen.mock.calls.map(([, second]) => second)).toEqual([60, 145]);
});
