import { retryUntilAccepted, retryUntilAnswered } from './retry';
import { ServerError } from './ServerError';

const returnNetwork = async () => {
  dispatchEvent(new Event('online'));
  await new Promise(process.nextTick);
};
afterEach(() => jest.useRealTimers());

describe('retryUntilAnswered', () => {
  it('retries when the network is back, until the service answers', async () => {
    const request = jest.fn().mockRejectedValueOnce(new ServerError({ answered: false }));
    await expect(retryUntilAnswered(request)).rejects.toThrow();
    await returnNetwork();
    await returnNetwork();
    expect(request).toHaveBeenCalledTimes(2);
  });

  it('retries after a pause where the phone has not noticed that its network was gone', async () => {
    jest.useFakeTimers();
    const request = jest.fn().mockRejectedValueOnce(new ServerError({ answered: false }));
    await expect(retryUntilAnswered(request)).rejects.toThrow();
    await jest.advanceTimersByTimeAsync(60_000);
    expect(request).toHaveBeenCalledTimes(2);
  });

  it('does not retry what the service has refused', async () => {
    const request = jest.fn().mockRejectedValue(new ServerError({ message: 'The call is over' }));
    await expect(retryUntilAnswered(request)).rejects.toThrow('The call is over');
    await returnNetwork();
    expect(request).toHaveBeenCalledTimes(1);
  });
});

it('retryUntilAccepted rejects with the first failure, and retries refusals, too', async () => {
  jest.useFakeTimers();
  const request = jest.fn(async () => {});
  request.mockRejectedValueOnce(new Error('busy')).mockRejectedValueOnce(new Error('still busy'));
  await expect(retryUntilAccepted(request)).rejects.toThrow('busy');
  await jest.advanceTimersByTimeAsync(5_000);
  expect(request).toHaveBeenCalledTimes(2);
  await jest.advanceTimersByTimeAsync(3_600_000);
  expect(request).toHaveBeenCalledTimes(3);
});
