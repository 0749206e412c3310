/*
 * Checks how `readVector` recovers from bad content, with the real `localFiles` beneath it and
 * just the device replaced. Downloads are counted to show how often it tries.
 */
import { download, readText } from '@/platform/files';
import { readVector } from './vectorFile';

jest.mock('@/platform/files', () => ({
  documentsPath: () => '/documents',
  addressOf: (path: string) => path,
  hasFile: async () => false,
  download: jest.fn(async () => {}),
  moveFile: async () => {},
  removeFile: async () => {},
  readText: jest.fn(),
}));
jest.mock('@/platform/vector', () => ({
  ...jest.requireActual('@/platform/vector/types'),
  readyToPlay: async () => {},
}));

/**
 * The least that these tests use as a valid animation; its first 20 characters alone are broken
 * JSON.
 */
const whole = JSON.stringify({ fr: 30, ip: 0, op: 60, layers: [] });
const asks = () => jest.mocked(download).mock.calls.length;
beforeEach(() => jest.clearAllMocks());

it('brings a damaged animation anew, once', async () => {
  jest.mocked(readText).mockResolvedValueOnce(whole.slice(0, 20)).mockResolvedValueOnce(whole);
  await expect(readVector('cake')).resolves.toMatchObject({ fr: 30 });
  expect(asks()).toBe(2);
});

it('asks for one that stays damaged again after a while, however often it is wanted', async () => {
  jest.useFakeTimers();
  jest.mocked(readText).mockResolvedValue('<html>');
  // The first call downloads twice, once normally and once anew. The other four get the same
  // rejected promise, so the count stays at two.
  for (let times = 0; times < 5; times += 1) await expect(readVector('bear')).rejects.toThrow();
  expect(asks()).toBe(2);

  // Well past the 30 seconds for which a failure is kept.
  await jest.advanceTimersByTimeAsync(60_000);
  jest.mocked(readText).mockResolvedValue(whole);
  await expect(readVector('bear')).resolves.toMatchObject({ fr: 30 });
  jest.useRealTimers();
});
