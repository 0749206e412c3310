import { lookup } from 'node:dns';
import { get as getPlainly, type IncomingMessage } from 'node:http';
import { get as getSecurely } from 'node:https';
import { BlockList, isIP, type LookupFunction } from 'node:net';

const MOST_MS = 5000;
const MOST_BYTES = 1_000_000;
const MOST_HOPS = 4;

/** Addresses of this machine, of its network, or reserved. */
const inner = {
  ipv4: listOf('ipv4', [
    '0.0.0.0/8',
    '10.0.0.0/8',
    '100.64.0.0/10',
    '127.0.0.0/8',
    '169.254.0.0/16',
    '172.16.0.0/12',
    '192.0.0.0/24',
    '192.0.2.0/24',
    '192.88.99.0/24',
    '192.168.0.0/16',
    '198.18.0.0/15',
    '198.51.100.0/24',
    '203.0.113.0/24',
    '224.0.0.0/3',
  ]),
  // All but the public 2000::/3, and in that the tunnels to IPv4.
  ipv6: listOf('ipv6', ['::/3', '4000::/2', '8000::/1', '2001::/23', '2001:db8::/32', '2002::/16']),
};

function listOf(kind: 'ipv4' | 'ipv6', nets: readonly string[]): BlockList {
  const list = new BlockList();
  for (const net of nets) {
    const [address = '', bits] = net.split('/');
    list.addSubnet(address, Number(bits), kind);
  }
  return list;
}

export function isPublic(address: string): boolean {
  const kind = ({ 4: 'ipv4', 6: 'ipv6' } as const)[isIP(address)];
  return kind !== undefined && !inner[kind].check(address, kind);
}

/** Connects to no other address than the one that was judged, whatever the host's name leads to a moment later. */
const lookupAmong =
  (isAllowed: (address: string) => boolean): LookupFunction =>
  (host, options, done) =>
    lookup(host, { ...options, all: true }, (error, found = []) => {
      const allowed = found.filter(({ address }) => isAllowed(address));
      const [first] = allowed;
      if (error || !first) done(error ?? new Error(`${host} is not public`), '');
      else if (options.all) done(null, allowed);
      else done(null, first.address, first.family);
    });

async function textOf(response: IncomingMessage): Promise<string> {
  const pieces: Buffer[] = [];
  let size = 0;
  for await (const piece of response) {
    pieces.push(piece);
    size += piece.length;
    if (size > MOST_BYTES) throw new Error('This page is too large');
  }
  return Buffer.concat(pieces).toString();
}

/**
 * Reads a web page that a member has named. Only public hosts are asked, also where a page leads on to another, and
 * neither for long nor for much. Rejects when there is no such page.
 */
export async function readPage(
  link: string,
  isAllowed = isPublic,
): Promise<{ address: URL; html: string }> {
  const signal = AbortSignal.timeout(MOST_MS);
  let address = new URL(link);
  for (let hop = 0; hop < MOST_HOPS; hop++) {
    const { protocol, hostname } = address;
    const literal = hostname.replace(/^\[|\]$/g, '');
    if (!/^https?:$/.test(protocol) || (isIP(literal) && !isAllowed(literal)))
      throw new Error(`${address.origin} is not public`);
    const ask = protocol === 'https:' ? getSecurely : getPlainly;
    const response = await new Promise<IncomingMessage>((resolve, reject) => {
      const options = { signal, lookup: lookupAmong(isAllowed), headers: { accept: 'text/html' } };
      ask(address, options, resolve).on('error', reject);
    });
    const { statusCode = 0, headers } = response;
    if (statusCode === 200 && /^text\/html\b/.test(headers['content-type'] ?? ''))
      return { address, html: await textOf(response) };
    response.destroy();
    if (statusCode < 300 || statusCode > 399 || !headers.location) break;
    address = new URL(headers.location, address);
  }
  throw new Error(`There is no page at ${link}`);
}
