import { ApiClient } from '@/api/ApiClient';
import type { Once } from '@/api/route';
import { ServerError } from '@/api/ServerError';
import { User } from '@/models/User';
import { payOnce, TooFewCans } from './payOnce';
import { session } from './session/state';

const offline = new Error('offline');
const pay = jest.fn<Promise<string>, [what: string, once: Once]>();
const balance = jest.spyOn(ApiClient.sharedInstance(), 'fetchCoin').mockResolvedValue(7);

beforeEach(() => {
  balance.mockClear();
  pay.mockReset().mockResolvedValue('paid');
});

it('asks for the balance after payments whose answers may have overtaken each other', async () => {
  const buy = (what: string) => payOnce(pay, [what]);
  await buy('a hat');
  expect(balance).not.toHaveBeenCalled();
  await Promise.all([buy('a hat'), buy('a coat')]);
  await buy('a hat');
  expect(balance).toHaveBeenCalledTimes(1);
});

it('renews the balance after a payment, unless the caller has taken it from the reply', async () => {
  session.user = Object.assign(new User(), { coin: 100 });
  const buy = () => payOnce(pay, ['a hat'], { cans: 10 });
  const wait = () => new Promise((done) => setTimeout(done));
  balance.mockResolvedValueOnce(90);
  await buy();
  await wait();
  expect(session.user.coin).toBe(90);
  await buy();
  session.user.coin = 80;
  await wait();
  expect(balance).toHaveBeenCalledTimes(1);
  session.user = undefined;
});

it('looks at the balance only where nothing may have been paid yet', async () => {
  session.user = Object.assign(new User(), { coin: 100 });
  const buy = (what: string) => payOnce(pay, [what], { cans: 100 });
  pay.mockRejectedValueOnce(offline);
  balance.mockResolvedValue(0);
  await expect(buy('a hat')).rejects.toBe(offline);
  await new Promise((done) => setTimeout(done));
  expect(session.user.coin).toBe(0);
  expect(await buy('a hat')).toBe('paid');
  await expect(buy('a hat')).rejects.toThrow(TooFewCans);
  session.user = undefined;
});

it.each`
  known  | now          | answer       | becomes
  ${70}  | ${370}       | ${'yes'}     | ${'paid'}
  ${70}  | ${70}        | ${'yes'}     | ${'too few'}
  ${70}  | ${undefined} | ${'nothing'} | ${'offline'}
  ${100} | ${70}        | ${'no'}      | ${'too few'}
  ${100} | ${100}       | ${'no'}      | ${'no'}
`(
  'with $known cans on this phone and $now at the service, which says $answer, it is $becomes',
  async ({ known, now, answer, becomes }) => {
    session.user = Object.assign(new User(), { coin: known });
    if (now === undefined) balance.mockRejectedValueOnce(offline);
    else balance.mockResolvedValueOnce(now);
    if (answer === 'nothing') pay.mockRejectedValue(offline);
    if (answer === 'no') pay.mockRejectedValueOnce(new ServerError({ message: 'no' }));
    const end = await payOnce(pay, ['a hat'], { cans: 100 }).catch((error) =>
      error instanceof TooFewCans ? 'too few' : error.message,
    );
    expect(end).toBe(becomes);
    session.user = undefined;
  },
);
