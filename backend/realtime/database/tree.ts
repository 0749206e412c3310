/** A node: a plain value, or children by key. An empty node does not exist. */
export type Node = string | number | boolean | Branch;
type Branch = Map<string, Node>;
export type Json = unknown;

export type Path = readonly string[];

export const pathOf = (text: string): Path => text.split('/').filter(Boolean);

export const isBranch = (node: Node | undefined): node is Branch => node instanceof Map;

/** The keys of branches in their order, since many listeners ask for them after each change. */
const orders = new WeakMap<Branch, readonly string[]>();

export function keysOf(branch: Branch): readonly string[] {
  const keys = orders.get(branch) ?? [...branch.keys()].sort(compareKeys);
  orders.set(branch, keys);
  return keys;
}

export function nodeAt(root: Node | undefined, path: Path): Node | undefined {
  let node = root;
  for (const key of path) node = isBranch(node) ? node.get(key) : undefined;
  return node;
}

/** Puts a node in its place, or removes the place for nothing, and answers the new root. */
export function withNode(
  root: Node | undefined,
  [key, ...rest]: Path,
  node: Node | undefined,
): Node | undefined {
  if (key === undefined) return node;
  const branch: Branch = isBranch(root) ? root : new Map();
  const child = withNode(branch.get(key), rest, node);
  if (branch.has(key) !== (child !== undefined)) orders.delete(branch);
  if (child === undefined) branch.delete(key);
  else branch.set(key, child);
  return branch.size > 0 ? branch : undefined;
}

/**
 * Reads what a client sent. Lists become children with their positions as keys, and placeholders such
 * as the server's time are filled in, `old` being what stands in that place now.
 */
export function fromJson(json: Json, now: number, old?: Node): Node | undefined {
  if (json === null || json === undefined) return undefined;
  if (typeof json !== 'object') return json as string | number | boolean;
  if ('.sv' in json) return serverValue(json['.sv'], now, old);
  const children = Object.entries(json).flatMap(([key, value]): [string, Node][] => {
    const child = fromJson(value, now, isBranch(old) ? old.get(key) : undefined);
    return child === undefined ? [] : [[key, child]];
  });
  return children.length > 0 ? new Map(children) : undefined;
}

function serverValue(asked: unknown, now: number, old?: Node): Node {
  if (asked === 'timestamp') return now;
  const { increment } = Object(asked);
  return (typeof old === 'number' ? old : 0) + (Number(increment) || 0);
}

export function toJson(node: Node | undefined): Json {
  if (node === undefined) return null;
  if (!isBranch(node)) return node;
  return Object.fromEntries([...node].map(([key, child]) => [key, toJson(child)]));
}

/** Whole numbers come first, by size; everything else follows by its characters. */
export function compareKeys(a: string, b: string): number {
  if (a === b) return 0;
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
