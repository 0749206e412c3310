import { createHash } from 'node:crypto';
import { readdir, readFile, stat, writeFile } from 'node:fs/promises';
import type { IncomingMessage, ServerResponse } from 'node:http';
import { extname, join, normalize, resolve, sep } from 'node:path';
import { compressFile, type Encoding, encodingFor } from './compression';

const types: Record<string, string> = {
  '.html': 'text/html; charset=utf-8',
  '.js': 'text/javascript; charset=utf-8',
  '.css': 'text/css; charset=utf-8',
  '.json': 'application/json; charset=utf-8',
  '.map': 'application/json; charset=utf-8',
  '.svg': 'image/svg+xml',
  '.png': 'image/png',
  '.jpg': 'image/jpeg',
  '.gif': 'image/gif',
  '.webp': 'image/webp',
  '.ico': 'image/x-icon',
  '.ttf': 'font/ttf',
  '.woff2': 'font/woff2',
  '.mp3': 'audio/mpeg',
  '.m4a': 'audio/mp4',
  '.wav': 'audio/wav',
};
/** A name with the hash of its content never gets another content. */
const hashed = /[.-][0-9a-f]{20,}\./;

interface WebFile {
  readonly type: string;
  readonly tag: string;
  readonly changed: number;
  readonly body: Buffer;
  readonly compressed: Partial<Record<Encoding, Buffer>>;
}

const drawn = /^\/drawn\//;
/** A redrawn picture keeps its name; the hash after `?` changes. */
const edition = /\?[0-9a-f]{32}$/;

function lifeOf(path: string, address = ''): string {
  if (hashed.test(path) || (drawn.test(path) && edition.test(address)))
    return 'public, max-age=31536000, immutable';
  // A drawn picture is shown at once, also without a connection, and asked for anew meanwhile.
  return drawn.test(path) ? 'public, max-age=0, stale-while-revalidate=2592000' : 'no-cache';
}

const typeOf = (file: string) => types[extname(file)] ?? 'application/octet-stream';

/** Where a file's compressed form lies. */
const beside = (file: string, encoding: string) => `${file}.${encoding}`;

/** Compresses a folder's files ahead, so that nobody waits for it at their first request. */
export async function compressFolder(folder: string): Promise<void> {
  const entries = await readdir(folder, { recursive: true, withFileTypes: true });
  const files = entries.filter((entry) => entry.isFile());
  await Promise.all(
    files.map(async ({ parentPath, name }) => {
      const file = join(parentPath, name);
      const compressed = await compressFile(await readFile(file), typeOf(file));
      for (const [encoding, body] of Object.entries(compressed))
        await writeFile(beside(file, encoding), body);
    }),
  );
}

/**
 * Serves a folder. Every file is read once, at its first request, and compressed then if that was not done ahead.
 * Answers false for an address without a file.
 */
export function webFiles(folder: string) {
  const root = resolve(folder);
  const files = new Map<string, Promise<WebFile>>();

  async function find(path: string): Promise<WebFile | undefined> {
    const file = join(root, normalize(path));
    if (!file.startsWith(root + sep)) return undefined;
    const found = await stat(file).catch(() => undefined);
    if (!found?.isFile()) return undefined;
    const held = await files.get(file);
    if (held?.changed === found.mtimeMs) return held;
    const reading = read(file, found.mtimeMs);
    files.set(file, reading);
    return reading;
  }

  return async (request: IncomingMessage, response: ServerResponse, path: string) => {
    const file = /^(GET|HEAD)$/.test(request.method ?? '') && (await find(path));
    if (!file) return false;
    const headers = {
      'content-type': file.type,
      'cache-control': lifeOf(path, request.url),
      etag: file.tag,
      vary: 'accept-encoding',
    };
    if (request.headers['if-none-match'] === file.tag) {
      response.writeHead(304, headers).end();
      return true;
    }
    const encoding = encodingFor(request);
    const compressed = encoding && file.compressed[encoding];
    const body = compressed ?? file.body;
    response
      .writeHead(200, {
        ...headers,
        ...(compressed && { 'content-encoding': encoding }),
        'content-length': body.length,
      })
      .end(request.method === 'HEAD' ? undefined : body);
    return true;
  };
}

async function read(file: string, changed: number): Promise<WebFile> {
  const body = await readFile(file);
  const type = typeOf(file);
  // Weak, since it stands for the file in every encoding.
  const tag = `W/"${createHash('sha1').update(body).digest('base64url')}"`;
  const ready = (encoding: Encoding) => readFresh(beside(file, encoding), changed);
  return { type, tag, changed, body, compressed: await compressFile(body, type, ready) };
}

/** A file is of no use when that from which it was made has changed since. */
async function readFresh(file: string, since: number): Promise<Buffer | undefined> {
  const found = await stat(file).catch(() => undefined);
  return found && found.mtimeMs >= since ? readFile(file) : undefined;
}
