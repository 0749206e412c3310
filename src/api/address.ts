import type { Held, Route } from './route';
import { toQueryString } from './toQueryString';

export type AnyRoute = Route<never>;

/** The whole address of a request: host, path and query. */
export function address(
  { host, path, encoded }: AnyRoute,
  args: readonly unknown[],
  query: object,
  { settings }: Held,
): string {
  const text = toQueryString(query, encoded ? String : undefined);
  return settings[host] + fillPath(path, args) + (text && `?${text}`);
}

/** Puts the operation's first arguments into the path's braces. */
function fillPath(path: string, args: readonly unknown[]): string {
  let next = 0;
  return path.replace(/{(\w+)}/g, (_, name: string) => {
    const arg = args[next++];
    return segment(typeof arg === 'object' && arg ? (arg as Record<string, unknown>)[name] : arg);
  });
}

/** Ids come from links and pushes too. Written as one segment, none of them leads to another route. */
function segment(value: unknown): string {
  const text = String(value ?? '');
  if (/^\.{0,2}$/.test(text)) throw new Error(`"${text}" is no id`);
  return encodeURIComponent(text);
}
