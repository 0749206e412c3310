/*
 * Checks the updater against real signatures and hashes: a key pair made for the run signs the
 * manifest entries, and its public half goes into the settings that the updater reads. The API,
 * alerts, device, files and script bundle are mocks, set before each test so that version 8 for
 * app 1.2.0 would replace the running 7. The refusals then change what is offered or what is read
 * from the file.
 */
import { createHash, generateKeyPairSync, sign, webcrypto } from 'node:crypto';
import { TextEncoder } from 'node:util';
import { ApiClient } from '@/api/ApiClient';
import { alert } from '@/platform/alerts';
import { appVersion } from '@/platform/device';
import { readBytes } from '@/platform/files';
import { scriptBundle } from '@/platform/scriptBundle';
import type { ScriptBundle } from '@/platform/scriptBundle/types';
import { CodePushUpdater } from './CodePushUpdater';
import { session } from './session/state';
import { settings } from './settings';

jest.mock('@/api/ApiClient');
jest.mock('@/platform/alerts');
jest.mock('@/platform/device');
jest.mock('@/platform/files');
jest.mock('@/platform/scriptBundle');
const { runningVersion, download, install, restart } =
  scriptBundle as jest.MockedObject<ScriptBundle>;

const bundle = Buffer.from('the new scripts');
const { publicKey, privateKey } = generateKeyPairSync('ed25519');
// An Ed25519 key in this format ends with its 32 raw bytes, so the last 64 hex digits are the bare
// key.
Object.assign(settings, {
  BUNDLE_PUBLIC_KEY: publicKey.export({ type: 'spki', format: 'der' }).toString('hex').slice(-64),
});
// Every phone and browser has these; the tests' window does not.
Object.defineProperties(globalThis, {
  crypto: { value: webcrypto },
  TextEncoder: { value: TextEncoder },
});
const fetchManifest = jest.fn();

/** What the project would publish. */
function published(version: number, app = '1.2.0') {
  const sha256 = createHash('sha256').update(bundle).digest('hex');
  // The signature covers the app version, the bundle's number and its hash together, so an entry
  // that has one of them replaced after signing no longer matches.
  const signature = sign(null, Buffer.from(`${app} ${version} ${sha256}`), privateKey);
  const bundleUrl = 'https://updates.example/bundle.js';
  return { version, bundleUrl, sha256, signature: signature.toString('hex') };
}

beforeEach(() => {
  // This clears the recorded calls but keeps the mocks' answers, so the defaults that single tests
  // replace are set again below.
  jest.clearAllMocks();
  jest.mocked(ApiClient.sharedInstance).mockReturnValue({
    fetchDataByEndpoint: fetchManifest,
  } as never);
  jest.mocked(appVersion).mockReturnValue('1.2.0');
  runningVersion.mockResolvedValue(7);
  download.mockResolvedValue('/bundle.js');
  jest.mocked(readBytes).mockResolvedValue(new Uint8Array(bundle));
  session.config = { code_push_dev_key: { enable: true } };
});

const offer = (entry: object) =>
  fetchManifest.mockResolvedValue({ production: { '1.2.0': entry } });

it('installs a newer bundle silently', async () => {
  offer(published(8));
  await CodePushUpdater.updateApp();
  expect(install).toHaveBeenCalledWith('/bundle.js', 8);
  expect(alert).not.toHaveBeenCalled();
});

it.each<[string, () => unknown]>([
  ['is not newer', () => offer(published(7))],
  ['is meant for another version of the app', () => offer(published(8, '1.1.0'))],
  ['is an old one under a new number', () => offer({ ...published(8), version: 9 })],
  ['has no signature', () => offer({ ...published(8), signature: undefined })],
  ['is not sent safely', () => offer({ ...published(8), bundleUrl: 'http://a.example/b.js' })],
  [
    'was changed on its way',
    () => {
      offer(published(8));
      jest.mocked(readBytes).mockResolvedValue(new Uint8Array([1]));
    },
  ],
  ['is not there', () => fetchManifest.mockResolvedValue({ staging: {} })],
])('installs nothing that %s', async (_, prepare) => {
  prepare();
  // A refusal throws inside the updater, which catches it, so this call does not reject and the
  // missing install is what shows the refusal.
  await CodePushUpdater.updateApp();
  expect(install).not.toHaveBeenCalled();
});

it('asks for no manifest while updates are off', async () => {
  session.config = {};
  await CodePushUpdater.updateApp();
  expect(fetchManifest).not.toHaveBeenCalled();
});

it('asks administrators on the staging channel, then starts the app anew', async () => {
  jest.useFakeTimers();
  fetchManifest.mockResolvedValue({ staging: { '1.2.0': published(8) } });
  await CodePushUpdater.updateApp(true);
  const [cancel, update] = jest.mocked(alert).mock.lastCall?.[2] ?? [];
  expect(cancel?.onPress).toBeUndefined();
  expect(install).not.toHaveBeenCalled();

  // The next alert resolves this promise with its title, so awaiting it waits until the download,
  // the checks and the install are done.
  const installed = new Promise<string>((tell) => jest.mocked(alert).mockImplementationOnce(tell));
  update?.onPress?.();
  expect(await installed).toBe('更新成功');
  // The updater sets its 3000 ms timer right after that alert, so it is already running here: 2999
  // ms must not fire it, and one more must.
  jest.advanceTimersByTime(2999);
  expect(restart).not.toHaveBeenCalled();
  jest.advanceTimersByTime(1);
  expect(restart).toHaveBeenCalled();
});
