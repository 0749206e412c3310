import { createHash } from 'node:crypto';
import { isBranch, type Node } from './tree';

const sha1 = (text: string) => createHash('sha1').update(text, 'utf8').digest('base64');

/** The digest by which a client's transaction names the value it was computed from. */
export function hashOf(node: Node | undefined): string {
  if (node === undefined) return '';
  if (!isBranch(node)) {
    return sha1(`${typeof node}:${typeof node === 'number' ? bytesOf(node) : node}`);
  }
  const children = [...node].sort(([a], [b]) => compareKeys(a, b));
  return sha1(children.map(([key, child]) => `:${key}:${hashOf(child)}`).join(''));
}

function bytesOf(number: number): string {
  const bytes = Buffer.alloc(8);
  bytes.writeDoubleBE(number);
  return bytes.toString('hex');
}

/** Whole numbers come first, by size; everything else follows by its characters. */
function compareKeys(a: string, b: string): number {
  const [left, right] = [wholeNumber(a), wholeNumber(b)];
  if (left !== undefined && right !== undefined) return left - right || a.length - b.length;
  if (left !== undefined) return -1;
  if (right !== undefined) return 1;
  return a < b ? -1 : 1;
}

function wholeNumber(key: string): number | undefined {
  const number = /^-?0*\d{1,10}$/.test(key) ? Number(key) : Number.NaN;
  return Math.abs(number) < 2 ** 31 || number === -(2 ** 31) ? number : undefined;
}
