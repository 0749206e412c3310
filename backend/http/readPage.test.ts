/** @jest-environment node */
import { createServer, type Server } from 'node:http';
import type { AddressInfo } from 'node:net';
import { previewOf } from '../records/linkPreview';
import { isPublic, readPage } from './readPage';

const asked: string[] = [];
let server: Server;
let port = 0;
beforeAll(async () => {
  server = createServer((request, response) => {
    asked.push(`${request.headers.host}${request.url}`);
    if (request.url === '/away')
      return response.writeHead(302, { location: `http://127.0.0.2:${port}/secret` }).end();
    if (request.url === '/on') return response.writeHead(301, { location: '/page' }).end();
    response.writeHead(200, { 'content-type': 'text/html; charset=utf-8' });
    response.end(request.url === '/large' ? 'x'.repeat(1_000_001) : '<title>Hello</title>');
  });
  await new Promise<void>((resolve) => server.listen(0, resolve));
  port = (server.address() as AddressInfo).port;
});
afterAll(() => server.close());

it('asks public hosts only', async () => {
  const inner = [
    '127.0.0.1',
    '10.1.2.3',
    '172.20.0.1',
    '192.168.1.1',
    '169.254.169.254',
    '0.0.0.0',
  ];
  const newer = [
    '::1',
    '::ffff:127.0.0.1',
    'fe80::1',
    'fd00::1',
    '64:ff9b::7f00:1',
    '2002:7f00:1::',
  ];
  expect([...inner, ...newer, 'localhost'].filter(isPublic)).toEqual([]);
  expect(['1.1.1.1', '2606:4700:4700::1111'].filter(isPublic)).toHaveLength(2);

  const links = ['http://localhost', 'http://127.0.0.1', 'http://2130706433', 'http://[::1]'];
  for (const link of links) await expect(readPage(`${link}:${port}/page`)).rejects.toThrow();
  await expect(readPage('file:///etc/passwd')).rejects.toThrow('not public');
  expect(asked).toEqual([]);
});

it('follows a page to another one, but not inwards, and reads no more than it should', async () => {
  const read = (path: string) =>
    readPage(`http://127.0.0.1:${port}${path}`, (address) => address === '127.0.0.1');
  expect((await read('/on')).html).toBe('<title>Hello</title>');
  await expect(read('/away')).rejects.toThrow('not public');
  await expect(read('/large')).rejects.toThrow('too large');
  expect(asked.some((page) => page.endsWith('/secret'))).toBe(false);
});

it('takes from a page what it says about itself', () => {
  const page = `<head><title>Old &amp; plain</title><meta content='A "map"' property="og:title">
    <meta name="description" content="Of  caf&#233;s"><meta property="og:image" content="/a.png">`;
  const address = new URL('https://a.example/b/c');
  expect(previewOf(page, address)).toEqual({
    title: 'A "map"',
    description: 'Of cafés',
    picture: 'https://a.example/a.png',
  });
  const hostile = '<meta property="og:image" content="javascript:steal()">';
  expect(previewOf(hostile, address)).toEqual({});
});
