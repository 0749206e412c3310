import { createHash } from 'node:crypto';
import type { IncomingMessage } from 'node:http';
import { promisify } from 'node:util';
import { brotliCompress, constants, gzip } from 'node:zlib';
import { keeping } from './keeping';

/** The best first. They run outside the main thread. */
const encodings = {
  br: (body: Buffer, effort: number) =>
    promisify(brotliCompress)(body, { params: { [constants.BROTLI_PARAM_QUALITY]: effort } }),
  gzip: (body: Buffer, effort: number) => promisify(gzip)(body, { level: effort }),
};
export type Encoding = keyof typeof encodings;
const names = Object.keys(encodings) as Encoding[];

/** Levels for files, compressed once, and for answers, where speed counts. */
const THOROUGH = 9;
const QUICK = 5;

/** Shorter texts gain nothing. */
const WORTH_IT = 1_000;

/** Answers in their compressed form: many are the same for everybody, such as the configuration. */
const keep = keeping<Buffer>(200);

/** Pictures and sounds are compressed already. */
const isText = (type: string): boolean => /^text|json|svg|ttf/.test(type);

/** How the device reads texts best, if it can read them compressed at all. */
export function encodingFor({ headers }: IncomingMessage): Encoding | undefined {
  const accepted = String(headers['accept-encoding'] ?? '')
    .split(',')
    .filter((choice) => !/;\s*q=0(\.0*)?\s*$/.test(choice))
    .map((choice) => choice.split(';')[0]?.trim());
  return names.find((name) => accepted.includes(name));
}

/** A file in every encoding, as far as it is not `ready`; in none if it is a picture or a sound. */
export async function compressFile(
  body: Buffer,
  type: string,
  ready?: (encoding: Encoding) => Promise<Buffer | undefined>,
): Promise<Partial<Record<Encoding, Buffer>>> {
  if (!isText(type)) return {};
  const bodies = names.map(async (name) => [
    name,
    (await ready?.(name)) ?? (await encodings[name](body, THOROUGH)),
  ]);
  return Object.fromEntries(await Promise.all(bodies));
}

/** An answer as this device reads it best, and the name of its encoding if it has one. */
export async function compressAnswer(
  request: IncomingMessage,
  body: Buffer,
  type: string,
): Promise<{ body: Buffer; encoding?: Encoding }> {
  const encoding = isText(type) && body.length >= WORTH_IT ? encodingFor(request) : undefined;
  if (!encoding) return { body };
  const name = `${encoding} ${createHash('sha1').update(body).digest('base64')}`;
  return { body: await keep(name, () => encodings[encoding](body, QUICK)), encoding };
}
