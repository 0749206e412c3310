import { ApiClient } from '@/api/ApiClient';
import { ServerError } from '@/api/ServerError';
import { session } from '@/core/session/state';
import { loadStrings } from '@/i18n/Strings';
import { User } from '@/models/User';
import { alert } from '@/platform/alerts';
import { buyHellos } from './buyHellos';

jest.mock('@/platform/alerts', () => ({ alert: jest.fn() }));

const client = ApiClient.sharedInstance();
const exchange = jest.spyOn(client, 'exchangeLikes');
const balance = jest.spyOn(client, 'fetchCoin');
jest.spyOn(client, 'reloadLikesCount').mockResolvedValue({ likes_count: 12 });
const said = () => jest.mocked(alert).mock.calls.map(([title]) => title);
const lost = new ServerError({ message: 'No connection', answered: false });

beforeAll(() => loadStrings('en'));
beforeEach(() => {
  jest.clearAllMocks();
  session.user = Object.assign(new User(), { coin: 250, likesCount: 2 });
});

it('finds out at once whether cans were taken whose answer got lost', async () => {
  exchange.mockRejectedValueOnce(lost);
  balance.mockResolvedValueOnce(150);
  await buyHellos(100);
  expect(said()).toEqual(['Redemption Successful!']);
  expect(session.user).toMatchObject({ coin: 150, likesCount: 12 });
});

it('asks before it pays again when nothing could be found out', async () => {
  exchange.mockRejectedValueOnce(lost);
  balance.mockRejectedValueOnce(lost).mockResolvedValueOnce(150);
  await buyHellos(100);
  await buyHellos(100);
  expect(exchange).toHaveBeenCalledTimes(1);
  expect(said()).toEqual(['Failed to connect to server', 'Redemption Successful!']);
  exchange.mockResolvedValueOnce({ coin: 50, likes_count: 22 });
  await buyHellos(100);
  expect(session.user).toMatchObject({ coin: 50, likesCount: 22 });
});

it('says why the service refuses', async () => {
  exchange.mockRejectedValueOnce(new ServerError({ message: 'You have insufficient cans' }));
  await buyHellos(100);
  expect(balance).not.toHaveBeenCalled();
  expect(said()).toEqual(['You have insufficient cans']);
});
