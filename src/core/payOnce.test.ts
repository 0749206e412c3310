import { ApiClient } from '@/api/ApiClient';
import type { Once } from '@/api/route';
import { ServerError } from '@/api/ServerError';
import { User } from '@/models/User';
import { payOnce, TooFewCans } from './payOnce';
import { session } from './session/state';
import { settings } from './settings';

const offline = new Error('offline');
const pay = jest.fn<Promise<string>, [what: string, once: Once]>();
const find = jest.fn<Promise<string | undefined>, []>();
const balance = jest.spyOn(ApiClient.sharedInstance(), 'fetchCoin').mockResolvedValue(7);
const keys = () => pay.mock.calls.map(([, { payment_key }]) => payment_key);

beforeEach(() => {
  balance.mockClear();
  pay.mockReset().mockResolvedValue('paid');
  find.mockReset().mockResolvedValue('found');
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
  pay.mockRejectedValueOnce(offline).mockRejectedValueOnce(offline);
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

it('takes what differs in one of its arguments, or is said to be another one, for another one', async () => {
  const buy = (what: string, which?: string) => payOnce(pay, [what], { which });
  const tries: [string, string?][] = [
    ['a hat'],
    ['a coat'],
    ['pearls', 'Monday'],
    ['pearls', 'Tuesday'],
  ];
  pay.mockRejectedValue(offline);
  for (const _ of [1, 2]) for (const one of tries) await expect(buy(...one)).rejects.toBe(offline);
  expect(new Set(keys()).size).toBe(4);
});

describe('what leaves a trace', () => {
  const buy = (what = 'a hat') => payOnce(pay, [what], { find });

  it('is found when the answer was lost', async () => {
    expect(await buy()).toBe('paid');
    expect(find).not.toHaveBeenCalled();
    pay.mockRejectedValueOnce(offline);
    expect(await buy()).toBe('found');
  });

  it('is looked for again before each try, until the service has told', async () => {
    pay.mockRejectedValueOnce(offline);
    find.mockRejectedValueOnce(offline).mockRejectedValueOnce(new ServerError({ message: 'Busy' }));
    await expect(buy()).rejects.toBe(offline);
    await expect(buy()).rejects.toThrow('Busy');
    expect(pay).toHaveBeenCalledTimes(1);
    expect(await buy('a coat')).toBe('paid');
    expect(await buy()).toBe('found');
    expect(pay).toHaveBeenCalledTimes(2);
    expect(await buy()).toBe('paid');
  });

  it('may come late: it is found at the next try, or paid with the key of the first', async () => {
    pay.mockRejectedValue(offline);
    find.mockResolvedValue(undefined);
    for (const _ of [1, 2]) await expect(buy()).rejects.toBe(offline);
    const [first, second] = keys();
    expect(second).toBe(first);
    find.mockResolvedValue('found');
    expect(await buy()).toBe('found');
    expect(pay).toHaveBeenCalledTimes(2);
  });
});

describe('what leaves none', () => {
  const buy = () => payOnce(pay, ['a wave']);

  it('is repeated at once with the same key, and again by the member', async () => {
    pay.mockRejectedValueOnce(offline);
    expect(await buy()).toBe('paid');
    pay.mockRejectedValueOnce(offline).mockRejectedValueOnce(offline);
    await expect(buy()).rejects.toBe(offline);
    expect(await buy()).toBe('paid');
    expect(await buy()).toBe('paid');
    expect(new Set(keys()).size).toBe(3);
    expect(keys()).toHaveLength(6);
  });

  it('is bought as often as it is asked for at a time: only one of them can be the lost one', async () => {
    pay.mockRejectedValueOnce(offline).mockRejectedValueOnce(offline);
    await expect(buy()).rejects.toBe(offline);
    await Promise.all([buy(), buy()]);
    expect(new Set(keys()).size).toBe(2);
  });

  it('keeps nobody waiting twice for a service that is silent', async () => {
    jest.useFakeTimers();
    pay.mockImplementationOnce(async () => {
      jest.advanceTimersByTime(60_000);
      throw offline;
    });
    await expect(buy()).rejects.toBe(offline);
    expect(pay).toHaveBeenCalledTimes(1);
    expect(await buy()).toBe('paid');
    jest.useRealTimers();
  });

  it('is left to the member where the service may not know the key, with the balance of now', async () => {
    const replaced = jest.replaceProperty(settings, 'API_DOMAIN', 'https://elsewhere.example');
    pay.mockRejectedValueOnce(offline);
    await expect(buy()).rejects.toBe(offline);
    expect(pay).toHaveBeenCalledTimes(1);
    expect(balance).toHaveBeenCalledTimes(1);
    expect(await buy()).toBe('paid');
    expect(new Set(keys()).size).toBe(1);
    replaced.restore();
  });

  it('is new after a refusal', async () => {
    const refusal = new ServerError({ message: 'No' });
    pay.mockRejectedValueOnce(offline).mockRejectedValueOnce(refusal);
    await expect(buy()).rejects.toBe(refusal);
    expect(await buy()).toBe('paid');
    const [first, second, third] = keys();
    expect([second === first, third === first]).toEqual([true, false]);
  });
});
