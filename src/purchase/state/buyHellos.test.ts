import { ApiClient } from '@/api/ApiClient';
import { ServerError } from '@/api/ServerError';
import { session } from '@/core/session/state';
import { loadStrings } from '@/i18n/Strings';
import { User } from '@/models/User';
import { alert } from '@/platform/alerts';
import { buyHellos, mayHaveBought } from './buyHellos';

jest.mock('@/platform/alerts', () => ({ alert: jest.fn() }));

const client = ApiClient.sharedInstance();
const exchange = jest.spyOn(client, 'exchangeLikes');
jest.spyOn(client, 'fetchCoin').mockResolvedValue(150);
const said = () => jest.mocked(alert).mock.calls.map(([title]) => title);
const lost = new ServerError({ message: 'Busy', answered: false });

beforeAll(() => loadStrings('en'));
beforeEach(() => {
  jest.clearAllMocks();
  session.user = Object.assign(new User(), { coin: 250, likesCount: 2 });
});

it('turns cans into waves once, however often the answer gets lost', async () => {
  exchange.mockRejectedValueOnce(lost);
  exchange.mockResolvedValue({ coin: 150, likes_count: 12 });
  await buyHellos(250);
  // None may be left: the next try needs no purchase in the store.
  expect(mayHaveBought(250)).toBe(true);
  await buyHellos(250);
  expect(mayHaveBought(250)).toBe(false);
  expect(said()).toEqual(['Busy', 'Redemption Successful!']);
  expect(session.user).toMatchObject({ coin: 150, likesCount: 12 });
  expect(new Set(exchange.mock.calls.map(([, once]) => once)).size).toBe(1);
});

it('says why the service refuses', async () => {
  exchange.mockRejectedValueOnce(new ServerError({ message: 'You have insufficient cans' }));
  await buyHellos(100);
  expect(said()).toEqual(['You have insufficient cans']);
});
