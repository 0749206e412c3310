import { ServerError } from '@/api/ServerError';
import { payOnce } from './payOnce';

const offline = new Error('offline');
const pay = jest.fn<Promise<string>, []>();
const find = jest.fn<Promise<string | undefined>, []>();
const buy = (what = 'a hat') => payOnce(what, pay, find);

beforeEach(() => {
  pay.mockReset().mockResolvedValue('paid');
  find.mockReset().mockResolvedValue('found');
});

it('finds what was paid for when the answer was lost', async () => {
  expect(await buy()).toBe('paid');
  expect(find).not.toHaveBeenCalled();
  pay.mockRejectedValueOnce(offline);
  expect(await buy()).toBe('found');
});

it('asks again before it pays again, until the service has told', async () => {
  pay.mockRejectedValueOnce(offline);
  find.mockRejectedValueOnce(offline).mockRejectedValueOnce(offline);
  await expect(buy()).rejects.toBe(offline);
  await expect(buy()).rejects.toBe(offline);
  expect(pay).toHaveBeenCalledTimes(1);
  expect(await buy('a coat')).toBe('paid');
  expect(await buy()).toBe('found');
  expect(pay).toHaveBeenCalledTimes(2);
  expect(await buy()).toBe('paid');
});

it('pays when nothing was paid, and believes a refusal', async () => {
  pay.mockRejectedValueOnce(offline);
  find.mockResolvedValue(undefined);
  await expect(buy()).rejects.toBe(offline);
  expect(await buy()).toBe('paid');
  const refusal = new ServerError({ message: 'No' });
  pay.mockRejectedValueOnce(refusal);
  await expect(buy()).rejects.toBe(refusal);
  expect(find).toHaveBeenCalledTimes(1);
});
