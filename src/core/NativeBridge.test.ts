/*
 * Checks how the bridge turns the platform's answers into the shape of each phone, with the
 * permission and push modules mocked. Each test loads its own bridge for one phone through
 * `bridgeOn`, queues answers on the mocks and compares what comes back.
 */
import type { PermissionAnswer } from '@/platform/permissions/types';

const requestPermission = jest.fn<Promise<PermissionAnswer>, [string]>();
const requestPushPermissions = jest.fn();
// Unlike `jest.mock`, `doMock` is not hoisted, so its factories can use the constants above. It
// takes effect because the bridge is required only later.
jest.doMock('@/platform/permissions', () => ({ requestPermission }));
jest.doMock('@/platform/notifications', () => ({ requestPushPermissions }));

function bridgeOn(phone: 'android' | 'ios') {
  // The address must be set before the module loads, since the bridge takes `isAndroid` and
  // `isIOS` as plain values while it is built.
  history.replaceState(null, '', `?phone=${phone}`);
  jest.resetModules();
  return (require('./NativeBridge') as typeof import('./NativeBridge')).NativeBridge;
}

/**
 * Takes the entries out of the recorder while reading them.
 */
const told = () => globalThis.orlemRecorder?.splice(0).map(({ call, args }) => [call, ...args]);
const settled = () => new Promise((resolve) => setTimeout(resolve));

// Also drops the lasting answers, such as the 'denied' that a test sets for all its calls.
beforeEach(() => jest.resetAllMocks());

it('tells a final refusal of the microphone apart from a first one', async () => {
  const { recordPermission } = bridgeOn('android');
  const openSettings = jest.fn();
  requestPermission.mockResolvedValueOnce('denied');
  expect(await recordPermission(openSettings)).toBe(false);
  requestPermission.mockRejectedValueOnce(new Error('no window'));
  expect(await recordPermission(openSettings)).toBe(false);
  expect(openSettings).not.toHaveBeenCalled();
  requestPermission.mockResolvedValueOnce('never_ask_again');
  expect(await recordPermission(openSettings)).toBe(false);
  expect(openSettings).toHaveBeenCalledTimes(1);
});

it('answers about camera, position and notifications in the shape of each phone', async () => {
  requestPermission.mockResolvedValue('denied');
  const answer = jest.fn();
  const android = bridgeOn('android');
  expect(await android.checkCameraPermissions(answer)).toBe(false);
  expect(answer).not.toHaveBeenCalled();
  // A refused position still gives true; only a request that rejects gives false.
  expect(await android.requestPermissions()).toBe(true);
  requestPermission.mockRejectedValueOnce(new Error('no window'));
  expect(await android.requestPermissions()).toBe(false);

  const iPhone = bridgeOn('ios');
  expect(await iPhone.checkCameraPermissions(answer)).toBe(true);
  expect(answer).toHaveBeenCalledWith(false);
  const value = { badge: 1, sound: 1, alert: 0 };
  requestPushPermissions.mockResolvedValueOnce(value);
  expect(await iPhone.requestPermissions()).toEqual({ result: true, value });
  requestPushPermissions.mockRejectedValueOnce(new Error('no answer'));
  expect(await iPhone.requestPermissions()).toEqual({ result: true, value: false });
});

it('logs events with a value, with parameters, or with neither', async () => {
  const { logEvent } = bridgeOn('android');
  logEvent('spent', 5, { kind: 'cans' });
  // An object in second place counts as the parameters, so the sum is 0.
  logEvent('viewed', { kind: 'cans' });
  logEvent('registered');
  await settled();
  expect(told()).toEqual([
    ['logEvent', 'spent', 5, { kind: 'cans' }],
    ['logEvent', 'viewed', 0, { kind: 'cans' }],
    ['logEvent', 'registered', 0, {}],
  ]);
});
