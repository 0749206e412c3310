/** @jest-environment node */
import { mkdtempSync, rmSync, utimesSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { brotliCompressSync } from 'node:zlib';
import { type Backend, startBackend } from '../server';
import { compressFolder } from './webFiles';

let backend: Backend;
beforeAll(async () => {
  backend = await startBackend({ port: 0, appFolder: 'public' });
});
afterAll(() => backend.close());

const ask = (path: string, headers: Record<string, string>) =>
  fetch(`${backend.origin}${path}`, { headers });

const ANSWER = '/reward.json';
const FILE = '/index.html';
const all = { 'accept-encoding': 'gzip, br' };

it.each([
  ['gzip, deflate', 'gzip'],
  ['gzip, deflate, br', 'br'],
  ['br;q=0, gzip;q=0.5', 'gzip'],
  ['identity', null],
])('sends texts to a device that accepts "%s" as %s', async (accepted, encoding) => {
  for (const path of [ANSWER, FILE]) {
    const plain = await (await ask(path, { 'accept-encoding': 'identity' })).text();
    const answer = await ask(path, { 'accept-encoding': accepted });
    expect(answer.headers.get('content-encoding')).toBe(encoding);
    expect(answer.headers.get('vary')).toBe('accept-encoding');
    const size = Number(answer.headers.get('content-length'));
    expect(size < plain.length / 2).toBe(encoding !== null);
    await expect(answer.text()).resolves.toBe(plain);
  }
});

it('leaves as they are sounds, and the pieces that a player asks for', async () => {
  const sound = await ask('/voices/100/1/1.wav', all);
  const piece = await ask(ANSWER, { ...all, range: 'bytes=0-0' });
  for (const { headers } of [sound, piece]) expect(headers.get('content-encoding')).toBeNull();
  await expect(piece.text()).resolves.toBe('{');
});

it('sends no file again that the device has', async () => {
  const { headers } = await ask(FILE, all);
  const again = await ask(FILE, { ...all, 'if-none-match': headers.get('etag') ?? '' });
  expect([again.status, await again.text()]).toEqual([304, '']);
});

it('lets a device keep drawings whose address says of which edition they are', async () => {
  const addresses = [`/drawn/orlem_icon.ttf?${'0a'.repeat(16)}`, '/drawn/orlem_icon.ttf'];
  const [kept, asked] = await Promise.all(addresses.map((address) => ask(address, all)));
  expect(kept?.headers.get('cache-control')).toContain('immutable');
  expect(asked?.headers.get('cache-control')).toContain('max-age=0');
  expect(await kept?.text()).toBe(await asked?.text());
});

it('sends what was compressed ahead, but not of a file that has changed since', async () => {
  const appFolder = mkdtempSync(join(tmpdir(), 'orlem-'));
  const file = join(appFolder, 'index.html');
  writeFileSync(file, 'first');
  await compressFolder(appFolder);
  // To be told from what is compressed now.
  writeFileSync(`${file}.br`, brotliCompressSync('first, ahead'));
  const { origin, close } = await startBackend({ port: 0, appFolder });
  const read = async (encoding: string) =>
    (await fetch(`${origin}/index.html`, { headers: { 'accept-encoding': encoding } })).text();
  expect([await read('br'), await read('gzip')]).toEqual(['first, ahead', 'first']);

  writeFileSync(file, 'second');
  const later = Date.now() / 1000 + 10;
  utimesSync(file, later, later);
  expect([await read('br'), await read('gzip')]).toEqual(['second', 'second']);
  await close();
  rmSync(appFolder, { recursive: true });
});
