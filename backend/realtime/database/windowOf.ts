import { unreadable } from '../../world/refusals';
import { compareKeys, isBranch, type Node } from './tree';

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

/** Whether a child lies between the query's keys. */
export const isBetween = ({ sp, sin, ep, ein }: Query, key: string): boolean =>
  (sp === undefined || compareKeys(key, sp) > (sin ? -1 : 0)) &&
  (ep === undefined || compareKeys(ep, key) > (ein ? -1 : 0));

/** The keys of the children that the listener has now, in their order. */
export function windowOf(node: Node | undefined, query: Query): string[] {
  if (!isBranch(node)) return [];
  const keys = [...node.keys()].filter((key) => isBetween(query, key)).sort(compareKeys);
  const { l = keys.length, vf } = query;
  return vf === 'r' ? keys.slice(Math.max(0, keys.length - l)) : keys.slice(0, l);
}
