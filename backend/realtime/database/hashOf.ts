/*
 * Computes a base64 SHA-1 digest of a tree from the bottom up: a leaf by its type and value, a
 * branch by the keys and digests of its children. A missing node gives an empty string, without
 * hashing.
 */
import { createHash } from 'node:crypto';
import { compareKeys, isBranch, type Node } from './tree';

const sha1 = (text: string) => createHash('sha1').update(text, 'utf8').digest('base64');

/** The digest by which a client's transaction names the value it was computed from. */
export function hashOf(node: Node | undefined): string {
  if (node === undefined) return '';
  if (!isBranch(node)) {
    return sha1(`${typeof node}:${typeof node === 'number' ? bytesOf(node) : node}`);
  }
  // Sorts a copy, so that neither the order of insertion changes the digest nor the digest the
  // node.
  const children = [...node].sort(([a], [b]) => compareKeys(a, b));
  return sha1(children.map(([key, child]) => `:${key}:${hashOf(child)}`).join(''));
}

/**
 * The number as a big-endian double in 16 hex digits: 1 becomes `3ff0000000000000`.
 */
function bytesOf(number: number): string {
  const bytes = Buffer.alloc(8);
  bytes.writeDoubleBE(number);
  return bytes.toString('hex');
}
