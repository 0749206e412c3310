/*
 * Drives the download queue by hand: `download` is replaced by promises that a test ends or fails
 * itself, so it can look at the queue between steps. The queue and the known addresses live in the
 * module and outlast a test, which is why each test uses addresses of its own.
 */
import { download, hasFile, moveFile, removeFile } from '@/platform/files';
import { localFiles } from './localFiles';

jest.mock('@/platform/files', () => ({
  documentsPath: () => '/documents',
  addressOf: (path: string) => `file://${path}`,
  hasFile: jest.fn(async () => false),
  download: jest.fn(),
  moveFile: jest.fn(async () => {}),
  removeFile: jest.fn(async () => {}),
}));

/**
 * One download that has begun, with the means to settle it.
 */
interface Transfer {
  url: string;
  path: string;
  end: () => void;
  fail: (error: Error) => void;
}
let transfers: Transfer[];
/**
 * A timer fires after the pending promise callbacks, so the queue has moved on as far as it can by
 * then.
 */
const turn = () => new Promise((resolve) => setTimeout(resolve));
const asked = () => transfers.map(({ url }) => url);

// Clearing forgets the calls but keeps the implementations, so `hasFile` still answers false after
// it.
beforeEach(() => {
  transfers = [];
  jest.clearAllMocks();
  jest.mocked(download).mockImplementation(
    (url, path) =>
      new Promise((resolve, reject) => {
        transfers.push({ url, path, end: resolve, fail: reject });
      }),
  );
});

it('brings four at a time, what was asked for last before the rest', async () => {
  localFiles.prepare(['a/1', 'a/2', 'a/3', 'a/4', 'a/5', 'a/6']);
  // Moves a/6 ahead of a/5 in the line, but the four places are already taken, so it has to wait.
  const wanted = localFiles.fetch('a/6');
  await turn();
  expect(asked()).toEqual(['a/1', 'a/2', 'a/3', 'a/4']);

  // A failure frees its place as a success does. The next in line is a/6, which becomes
  // `transfers[4]`.
  transfers[1]?.fail(new Error('no network'));
  await turn();
  expect(asked()).toEqual(['a/1', 'a/2', 'a/3', 'a/4', 'a/6']);
  transfers[4]?.end();
  expect(await wanted).toBe(localFiles.get('a/6'));
  // Ending a settled transfer again does nothing, so the loop needn't skip any.
  for (const one of transfers) one.end();
  await turn();
  // The download of a/5 may begin only after the loop has run, so it is ended separately.
  transfers.at(-1)?.end();
  await turn();
  expect(localFiles.get('a/5')).toBeDefined();
});

it('names a file when it is whole, and tries a broken one again', async () => {
  const first = localFiles.fetch('https://files.example/hearts.json');
  // Joins the request that is still under way, so both share one download and one failure.
  const same = localFiles.fetch('https://files.example/hearts.json');
  await turn();
  expect(asked()).toHaveLength(1);
  transfers[0]?.fail(new Error('cut off'));
  await expect(first).rejects.toThrow('cut off');
  await expect(same).rejects.toThrow('cut off');
  // The final name must never go to a partial file, or `hasFile` would later take it for a whole
  // one.
  expect(moveFile).not.toHaveBeenCalled();
  expect(removeFile).toHaveBeenCalledWith(transfers[0]?.path);

  const second = localFiles.fetch('https://files.example/hearts.json');
  await turn();
  // The number of the attempt is part of the temporary name, so a late write from the first can't
  // spoil the second.
  expect(transfers[1]?.path).not.toBe(transfers[0]?.path);
  transfers[1]?.end();
  const address = await second;
  expect(moveFile).toHaveBeenCalledWith(transfers[1]?.path, address.replace('file://', ''));
  expect(address).toMatch(/\.json$/);
});

it('keeps files of one name apart, and takes what is on the device', async () => {
  jest.mocked(hasFile).mockResolvedValue(true);
  // Both addresses end in full.png; the checksums of the whole address keep their local names
  // apart.
  const [may, june] = await Promise.all(['may/full.png', 'june/full.png'].map(localFiles.fetch));
  expect(may).not.toBe(june);
  expect(download).not.toHaveBeenCalled();
});
