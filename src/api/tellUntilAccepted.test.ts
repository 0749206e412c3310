/*
 * Checks that `tellUntilAccepted` rejects at once with the first failure and goes on trying by
 * timer.
 */
import { tellUntilAccepted } from './tellSurely';

beforeEach(() => jest.useFakeTimers());

it('tells the first failure, and the news again until the service has taken it', async () => {
  const tell = jest.fn(async () => {});
  tell.mockRejectedValueOnce(new Error('busy')).mockRejectedValueOnce(new Error('still busy'));
  await expect(tellUntilAccepted(tell)).rejects.toThrow('busy');
  await jest.advanceTimersByTimeAsync(5_000);
  expect(tell).toHaveBeenCalledTimes(2);
  // The third try comes 30 seconds after the second and succeeds, so the hour brings no fourth.
  await jest.advanceTimersByTimeAsync(3_600_000);
  expect(tell).toHaveBeenCalledTimes(3);
});
