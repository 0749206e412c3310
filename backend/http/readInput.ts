import type { IncomingMessage } from 'node:http';
import { Refusal } from '../world/Refusal';
import { unreadable } from '../world/refusals';
import type { Input, SentFile } from './ApiRequest';
import { plain } from './plain';

/** Of a form with a file, and of all other requests, whose longest are receipts. */
const MOST_BYTES = 20 * 1024 * 1024;
const MOST_OF_RECORDS = 2 * 1024 * 1024;

export class TooLarge extends Error {}

/** Reads the query and the body, JSON or a form, into one record of fields. */
export async function readInput(request: IncomingMessage, address: URL): Promise<Input> {
  const body = await readBody(request);
  try {
    return await readFields(request, address, body);
  } catch (error) {
    throw error instanceof Refusal ? error : unreadable();
  }
}

async function readFields(request: IncomingMessage, address: URL, body: Buffer): Promise<Input> {
  const type = request.headers['content-type'] ?? '';
  if (!type.startsWith('multipart/') && body.length > MOST_OF_RECORDS) throw unreadable();
  const fields: Record<string, unknown> = Object.fromEntries(address.searchParams);
  let file: SentFile | undefined;
  if (type.startsWith('multipart/') || type.startsWith('application/x-www-form-urlencoded')) {
    const form = await new Response(new Uint8Array(body), {
      headers: { 'content-type': type },
    }).formData();
    // The types describe the phone's forms, which can't be read.
    for (const [key, value] of form as unknown as Iterable<[string, string | File]>) {
      if (typeof value === 'string') fields[key] = value;
      else file = { type: value.type, bytes: Buffer.from(await value.arrayBuffer()) };
    }
  } else {
    Object.assign(fields, parseRecord(body.toString()));
  }
  const bearer = request.headers.authorization?.replace(/^Bearer /, '');
  const token = fields.token ?? bearer ?? request.headers.token;
  return {
    fields,
    file,
    token: token === undefined ? undefined : String(token),
    key: request.headers['idempotency-key']?.toString(),
    from: request.socket.remoteAddress,
    languages: request.headers['accept-language'],
  };
}

async function readBody(request: IncomingMessage): Promise<Buffer> {
  const pieces: Buffer[] = [];
  let size = 0;
  for await (const piece of request) {
    size += piece.length;
    // The rest is taken all the same: a device that is cut off while it sends never reads the answer.
    if (size <= MOST_BYTES) pieces.push(piece);
  }
  if (size > MOST_BYTES) throw new TooLarge();
  return Buffer.concat(pieces);
}

function parseRecord(text: string): object {
  if (!text) return {};
  const value = plain(JSON.parse(text));
  return typeof value === 'object' && value !== null ? value : {};
}
