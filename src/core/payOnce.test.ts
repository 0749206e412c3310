import { ApiClient } from '@/api/ApiClient';
import type { Once } from '@/api/route';
import { User } from '@/models/User';
import { Unreached } from '@/platform/SpokenError';
import { payOnce, TooFewCans } from './payOnce';
import { session } from './session/state';
import { keyedService } from './testing/keyedService';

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
  const { line, operation } = keyedService(() => 'paid');
  session.user = Object.assign(new User(), { coin: 100 });
  const buy = () => payOnce(operation, [], { cans: 100 });
  line.push('lost', 'cut');
  balance.mockResolvedValue(0);
  await expect(buy()).rejects.toThrow(Unreached);
  await new Promise((done) => setTimeout(done));
  expect(session.user.coin).toBe(0);
  expect(await buy()).toBe('paid');
  await expect(buy()).rejects.toThrow(TooFewCans);
  session.user = undefined;
});

it('renews the balance also where the service does not tell whether it was paid', async () => {
  const { line, operation } = keyedService(() => 'paid');
  session.user = Object.assign(new User(), { coin: 100 });
  line.push('lost', 'refused');
  balance.mockResolvedValue(0);
  await expect(payOnce(operation, [], { cans: 100 })).rejects.toThrow();
  expect(balance).toHaveBeenCalled();
  session.user = undefined;
});

it.each`
  known  | now          | fate         | becomes
  ${70}  | ${370}       | ${'open'}    | ${'paid'}
  ${70}  | ${70}        | ${'open'}    | ${'too few'}
  ${70}  | ${undefined} | ${'cut'}     | ${'offline'}
  ${100} | ${70}        | ${'refused'} | ${'too few'}
  ${100} | ${100}       | ${'refused'} | ${'No'}
`(
  'with $known cans on this phone and $now at the service, which is $fate, it is $becomes',
  async ({ known, now, fate, becomes }) => {
    const { line, operation } = keyedService(() => 'paid');
    session.user = Object.assign(new User(), { coin: known });
    if (now === undefined) balance.mockRejectedValueOnce(offline);
    else balance.mockResolvedValueOnce(now);
    line.push(fate);
    const end = await payOnce(operation, [], { cans: 100 }).catch((error) =>
      error instanceof TooFewCans ? 'too few' : error.message,
    );
    expect(end).toBe(becomes);
    session.user = undefined;
  },
);
