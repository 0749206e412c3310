/*
 * Checks when `tellSurely` repeats its news: on the network's return, after a pause, and not after
 * a refusal. The first call rejects in each case, while any repeats run in the background.
 */
import { ServerError } from '@/api/ServerError';
import { tellSurely } from './tellSurely';

const returnNetwork = async () => {
  dispatchEvent(new Event('online'));
  // Lets the repeat started by the event settle before anything is counted.
  await new Promise(process.nextTick);
};

it('tells again when the network is back, until the service has heard it', async () => {
  const tell = jest.fn().mockRejectedValueOnce(new ServerError({ answered: false }));
  await expect(tellSurely(tell)).rejects.toThrow();
  await returnNetwork();
  // The second return must add nothing, since the successful repeat has ended the listening.
  await returnNetwork();
  expect(tell).toHaveBeenCalledTimes(2);
});

it('tells again after a pause where the phone has not noticed that its network was gone', async () => {
  jest.useFakeTimers();
  const tell = jest.fn().mockRejectedValueOnce(new ServerError({ answered: false }));
  await expect(tellSurely(tell)).rejects.toThrow();
  // The repeat comes after 3 seconds and succeeds, so the rest of the minute adds no third call.
  await jest.advanceTimersByTimeAsync(60_000);
  expect(tell).toHaveBeenCalledTimes(2);
  jest.useRealTimers();
});

it('does not repeat what the service has refused', async () => {
  const tell = jest.fn().mockRejectedValue(new ServerError({ message: 'The call is over' }));
  await expect(tellSurely(tell)).rejects.toThrow('The call is over');
  await returnNetwork();
  expect(tell).toHaveBeenCalledTimes(1);
});
