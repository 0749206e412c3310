/*
 * Checks two kinds of ranking against a client whose requests are replaced: one split into
 * periods, whose entries get their places, and one without periods, whose request fails.
 */
import { ApiClient } from '@/api/ApiClient';
import { User } from '@/models/User';
import { coupleRanking, memberRankings } from './rankings';

const client = ApiClient.sharedInstance();

it('asks for a whole period once, and numbers its entries', async () => {
  const users = [7, 8].map((id) => Object.assign(new User(), { id }));
  const fetch = jest.spyOn(client, 'fetchProfessionsRanking').mockResolvedValue(users);
  const [, week] = memberRankings.premium_charm();
  await week?.list.start();
  // The first request has brought the whole ranking, so asking for more must not send a second
  // one.
  await week?.list.more();
  expect(fetch.mock.calls).toEqual([
    [{ limit: 50, offset: 0, duration: 'week', sort_by_catnip: true }],
  ]);
  expect(week?.list.get().rows.map(({ place, entry }) => [place, entry.id])).toEqual([
    [1, 7],
    [2, 8],
  ]);
});

it('takes a failed request for no empty ranking', async () => {
  const fetch = jest.spyOn(client, 'fetchCPRanking').mockResolvedValue(null);
  const list = coupleRanking();
  await list.start();
  expect(list.get().status).toBe('failed');
  expect(fetch).toHaveBeenCalledWith({ is_previous: false });
});
