import type { AnyRoute } from './address';

/** What the caller hands over under the server's keys: the row says how, or it is the argument after the ids. */
export function ownParameters({ build, path }: AnyRoute, args: readonly unknown[]): object {
  if (build) return build(...(args as never));
  return (args[path.split('{').length - 1] as object | undefined) ?? {};
}
