/*
 * Checks that a repeated request for a ticket carries the same key, and that another call gets a
 * different one.
 */
import { ApiClient } from '@/api/ApiClient';
import type { Once } from '@/api/route';
import { session } from '@/core/session/state';
import { User } from '@/models/User';
import { createFilterTicket } from './createFilterTicket';

it('uses up one ticket a call, however often the answer is lost', async () => {
  session.user = Object.assign(new User(), {
    orientation: 1,
    genderTicket: 2,
    genderTicketConfig: { enabled: true },
  });
  const redeem = jest.spyOn(ApiClient.sharedInstance(), 'redeemGenderAgeFilterTicket');
  redeem.mockRejectedValueOnce(new Error('offline')).mockResolvedValue({ success: true });
  const callKeys = async () => {
    redeem.mockClear();
    const pay = createFilterTicket();
    // The first request fails, the second repeats it, and the third round sends nothing: two
    // requests with one key.
    for (const _second of [60, 61, 62]) await pay();
    return redeem.mock.calls.map(([once]) => once);
  };
  const [first, second, ...more] = await callKeys();
  expect([second, more]).toEqual([first, []]);
  // `mockClear` forgets the requests but keeps the successful answer, so one is enough here.
  expect(await callKeys()).toEqual([expect.not.objectContaining(first as Once)]);
});
