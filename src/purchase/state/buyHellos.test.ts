/*
 * Runs exchanges of cans for waves against a small service in memory, and checks the alerts and
 * the balance in the session. `line` holds what befalls the next exchanges, in order. The service
 * keeps its own balance, so a repeated charge would show in the session as soon as an answer
 * arrives.
 */
import { ApiClient } from '@/api/ApiClient';
import { openWishes } from '@/core/openWishes';
import { session } from '@/core/session/state';
import { keyedService } from '@/core/testing/keyedService';
import { loadStrings } from '@/i18n/Strings';
import { User } from '@/models/User';
import { alert } from '@/platform/alerts';
import { buyHellos, mayHaveBought } from './buyHellos';

jest.mock('@/platform/alerts', () => ({ alert: jest.fn() }));

const service = { coin: 0, likes_count: 0 };
const { line, operation } = keyedService(({ coin }: { coin: number }) => {
  service.coin -= coin;
  service.likes_count += 10;
  return { ...service };
});
const client = ApiClient.sharedInstance();
client.exchangeLikes = operation as typeof client.exchangeLikes;
jest.spyOn(client, 'fetchCoin').mockRejectedValue(new Error('offline'));
const said = () => jest.mocked(alert).mock.calls.map(([title, message]) => title + message);

beforeAll(() => loadStrings('en'));
beforeEach(() => {
  jest.clearAllMocks();
  Object.assign(service, { coin: 500, likes_count: 2 });
  // Starts equal to the service, so that later changes come from the exchanges alone.
  session.user = Object.assign(new User(), { coin: 500, likesCount: 2 });
});

const bought = (count: number) =>
  `Redemption Successful!You have ${count} Waves 👋 Wave at someone now!`;

it('turns cans into waves each time that it says so', async () => {
  line.push('masked');
  await buyHellos(250);
  await buyHellos(250);
  expect(said()).toEqual([bought(12), bought(22)]);
  // 500 - 250 - 250 = 0 cans and 2 + 10 + 10 = 22 waves: two equal exchanges are two charges, but
  // the masked first one is charged only once.
  expect(session.user).toMatchObject({ coin: 0, likesCount: 22 });
});

it('shows the waves also when nobody could be asked about them at first', async () => {
  line.push('lost', 'cut');
  await buyHellos(250);
  // None may be left: the next try needs no purchase in the store.
  expect([said(), mayHaveBought(250)]).toEqual([['Failed to connect to server'], true]);
  await openWishes.settle();
  // One charge in spite of both failures: 500 - 250 = 250 cans, 2 + 10 = 12 waves.
  expect(session.user).toMatchObject({ coin: 250, likesCount: 12 });
  expect(mayHaveBought(250)).toBe(false);
});

it('says why the service refuses, and what has come all the same', async () => {
  line.push('refused', 'refused');
  await buyHellos(100);
  await buyHellos(100, "You've purchased 100 cans successfully!");
  expect(said()).toEqual(['No', "You've purchased 100 cans successfully!No"]);
});
