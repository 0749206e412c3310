import type { Once } from '@/api/route';
import { ServerError } from '@/api/ServerError';
import { sendOnce } from './sendOnce';
import { serviceNow } from './time/serviceClock';

const offline = new Error('offline');
const refusal = new ServerError({ message: 'No' });
const send = jest.fn<Promise<string>, [what: string, once: Once]>();
const find = jest.fn<Promise<string | undefined>, [since: number]>();
const keys = () => send.mock.calls.map(([, { key }]) => key);

beforeEach(() => {
  send.mockReset().mockResolvedValue('sent');
  find.mockReset().mockResolvedValue('found');
});

describe('what leaves a trace that can be found', () => {
  const post = (what = 'a hat') => sendOnce(send, [what], { find });

  it('is looked for only when the reply was lost, and only from the first try on', async () => {
    expect(await post()).toBe('sent');
    expect(find).not.toHaveBeenCalled();
    const began = serviceNow();
    send.mockRejectedValue(offline);
    find.mockRejectedValueOnce(offline);
    await expect(post()).rejects.toBe(offline);
    await new Promise((done) => setTimeout(done, 20));
    expect(await post()).toBe('found');
    const [[first], [second]] = find.mock.calls as [[number], [number]];
    expect(second).toBe(first);
    expect(first - began).toBeLessThan(20);
  });

  it('is looked for again before each try, until the service has told', async () => {
    send.mockRejectedValueOnce(offline);
    find.mockRejectedValueOnce(offline).mockRejectedValueOnce(refusal);
    await expect(post()).rejects.toBe(offline);
    await expect(post()).rejects.toBe(refusal);
    expect(send).toHaveBeenCalledTimes(1);
    expect(await post('a coat')).toBe('sent');
    expect(await post()).toBe('found');
    expect(send).toHaveBeenCalledTimes(2);
    expect(await post()).toBe('sent');
  });

  it('may come late: it is found at the next try, or sent with the key of the first', async () => {
    send.mockRejectedValue(offline);
    find.mockResolvedValue(undefined);
    for (const _ of [1, 2]) await expect(post()).rejects.toBe(offline);
    const [first, second] = keys();
    expect(second).toBe(first);
    find.mockResolvedValue('found');
    expect(await post()).toBe('found');
    expect(send).toHaveBeenCalledTimes(2);
  });
});

it('takes what differs in one of its arguments, or is said to be another one, for another one', async () => {
  const tries: [string, string?][] = [
    ['a hat'],
    ['a coat'],
    ['pearls', 'Monday'],
    ['pearls', 'Tuesday'],
  ];
  send.mockRejectedValue(offline);
  for (const _ of [1, 2])
    for (const [what, which] of tries)
      await expect(sendOnce(send, [what], { which })).rejects.toBe(offline);
  expect(new Set(keys()).size).toBe(4);
});

it('sends as often as it is asked at a time, since only one can be the lost one, and anew after a refusal', async () => {
  const wave = () => sendOnce(send, ['a wave']);
  send.mockRejectedValueOnce(offline);
  await expect(wave()).rejects.toBe(offline);
  await Promise.all([wave(), wave()]);
  expect(new Set(keys()).size).toBe(2);

  send.mockRejectedValueOnce(offline).mockRejectedValueOnce(refusal);
  await expect(wave()).rejects.toBe(offline);
  await expect(wave()).rejects.toBe(refusal);
  await wave();
  const [lost, refused, sent] = keys().slice(-3);
  expect([refused === lost, sent === lost]).toEqual([true, false]);
});
