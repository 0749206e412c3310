import { unreadable } from '../../world/refusals';
import { compareKeys, isBranch, keysOf, type Node } from './tree';

/** The children that a listener wants, in the words of the protocol: between two keys, and only so many. */
export interface Query {
  /** By what they are sorted. */
  readonly i?: string;
  /** The first key, and whether it is wanted itself. */
  readonly sp?: string;
  readonly sin?: boolean;
  /** The same of the last one. */
  readonly ep?: string;
  readonly ein?: boolean;
  readonly l?: number;
  /** "r" counts from the last one. */
  readonly vf?: string;
}

/** Only sorting by key is supported. */
export function readQuery(sent: unknown): Query {
  const { i, sp, sin, ep, ein, l, vf } = Object(sent);
  if (i !== undefined && i !== '.key') throw unreadable();
  return {
    ...(i && { i }),
    ...(sp !== undefined && { sp: String(sp), sin: sin === true }),
    ...(ep !== undefined && { ep: String(ep), ein: ein === true }),
    ...(l !== undefined && { l: Math.max(1, Number(l) || 1), vf: String(vf) }),
  };
}

const isAfterStart = ({ sp, sin }: Query, key: string): boolean =>
  sp === undefined || compareKeys(key, sp) > (sin ? -1 : 0);
const isBeforeEnd = ({ ep, ein }: Query, key: string): boolean =>
  ep === undefined || compareKeys(ep, key) > (ein ? -1 : 0);

/** Whether a child lies between the query's keys. */
export const isBetween = (query: Query, key: string): boolean =>
  isAfterStart(query, key) && isBeforeEnd(query, key);

/** Where the keys begin that fit, when all after the first of them do. */
function beginning(keys: readonly string[], fits: (key: string) => boolean): number {
  let [from, to] = [0, keys.length];
  while (from < to) {
    const middle = (from + to) >> 1;
    if (fits(keys[middle] ?? '')) to = middle;
    else from = middle + 1;
  }
  return from;
}

/** The keys of the children that the listener has now, in their order. */
export function windowOf(node: Node | undefined, query: Query): readonly string[] {
  if (!isBranch(node)) return [];
  const keys = keysOf(node);
  const from = beginning(keys, (key) => isAfterStart(query, key));
  const to = beginning(keys, (key) => !isBeforeEnd(query, key));
  const { l = keys.length, vf } = query;
  return vf === 'r'
    ? keys.slice(Math.max(from, to - l), to)
    : keys.slice(from, Math.min(to, from + l));
}
