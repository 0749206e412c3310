import type { IncomingMessage } from 'node:http';
import { allowed } from '../world/allowed';
import { Refusal } from '../world/Refusal';
import { unreadable } from '../world/refusals';
import type { Input, SentFile } from './ApiRequest';
import { arrivals } from './Arrivals';
import { plain } from './plain';
import { turns } from './Turns';

export class TooLarge extends Error {}

/** Larger bodies are taken apart one after the other, so that nobody waits for all of them. */
const LARGE = 4 * 1024;
/** So many bytes may stand above a part of a form. */
const LONGEST_HEAD = 2_000;

/** Reads the query and the body, JSON or a form, into one record of fields. */
export async function readInput(
  request: IncomingMessage,
  address: URL,
  from: string,
): Promise<Input> {
  const body = await readBody(request, from);
  if (body.length > LARGE) await turns.take(`large ${from}`);
  try {
    return await readFields(request, address, from, body);
  } catch (error) {
    throw error instanceof Refusal ? error : unreadable();
  }
}

const isForm = ({ headers }: IncomingMessage) =>
  headers['content-type']?.startsWith('multipart/') === true;

async function readFields(
  request: IncomingMessage,
  address: URL,
  from: string,
  body: Buffer,
): Promise<Input> {
  const type = request.headers['content-type'] ?? '';
  const fields: Record<string, unknown> = Object.fromEntries(address.searchParams);
  let file: SentFile | undefined;
  if (isForm(request) || type.startsWith('application/x-www-form-urlencoded')) {
    const edge = isForm(request) ? edgeOf(type) : undefined;
    if (hasMore(body, edge ?? '&', allowed.parts)) throw unreadable();
    if (edge && !hasShortHeads(body, edge)) throw unreadable();
    const form = await new Response(new Uint8Array(body), {
      headers: { 'content-type': edge ? `multipart/form-data; boundary="${edge}"` : type },
    }).formData();
    // The types describe the phone's forms, which can't be read.
    for (const [key, value] of form as unknown as Iterable<[string, string | File]>) {
      if (typeof value === 'string') fields[key] = value;
      else file = { type: value.type, bytes: Buffer.from(await value.arrayBuffer()) };
    }
  } else {
    if ([',', '[', '{'].some((mark) => hasMore(body, mark, allowed.values))) throw unreadable();
    Object.assign(fields, parseRecord(body.toString()));
  }
  const bearer = request.headers.authorization?.replace(/^Bearer /, '');
  const token = fields.token ?? bearer ?? request.headers.token;
  return {
    fields,
    file,
    token: token === undefined ? undefined : String(token),
    key: request.headers['idempotency-key']?.toString(),
    from,
    language: chosenLanguage(request),
    languages: request.headers['accept-language'],
  };
}

/** That of the app in a browser, where an address can choose another one than the browser's. */
const chosenLanguage = ({ headers }: IncomingMessage): string | undefined =>
  /(?:^|; )language=([^;]+)/.exec(headers.cookie ?? '')?.[1];

/** What stands between the parts of a form. */
function edgeOf(type: string): string {
  const [, edge] = /boundary="?([^";]+)/i.exec(type) ?? [];
  if (!edge) throw unreadable();
  return edge.trim();
}

/** Whether a mark stands there more often. To count costs much less than to take a body apart. */
function hasMore(body: Buffer, mark: string, often: number): boolean {
  let at = body.indexOf(mark);
  for (let count = 0; at >= 0 && count < often; count += 1)
    at = body.indexOf(mark, at + mark.length);
  return at >= 0;
}

function hasShortHeads(body: Buffer, edge: string): boolean {
  let at = body.indexOf(edge);
  while (at >= 0) {
    const begin = at + edge.length;
    const head = body.subarray(begin, begin + LONGEST_HEAD).toString('latin1');
    if (!head.startsWith('--') && !head.includes('\r\n\r\n')) return false;
    at = body.indexOf(edge, begin);
  }
  return true;
}

async function readBody(request: IncomingMessage, from: string): Promise<Buffer> {
  const most = isForm(request) ? allowed.form : allowed.record;
  const arrival = arrivals.begin(from, () =>
    request.destroy(new Error('Others from the same address went on sending.')),
  );
  let pieces: Buffer[] = [];
  let size = 0;
  try {
    for await (const piece of request) {
      size += piece.length;
      // The rest is taken all the same: a device that is cut off while it sends never reads the answer.
      if (size > most) pieces = [];
      else {
        arrival.grow(piece.length);
        pieces.push(piece);
      }
    }
  } finally {
    arrival.end();
  }
  if (size > most) throw isForm(request) ? new TooLarge() : unreadable();
  return Buffer.concat(pieces);
}

function parseRecord(text: string): object {
  if (!text) return {};
  const value = plain(JSON.parse(text));
  return typeof value === 'object' && value !== null ? value : {};
}
