import type { AnyRoute } from './address';

/**
 * The operation's own parameters: what the route's `build` makes of the arguments, or the argument after the path's
 * ids.
 */
export function ownParameters({ build, path }: AnyRoute, args: readonly unknown[]): object {
  if (build) return build(...(args as never));
  return (args[path.split('{').length - 1] as object | undefined) ?? {};
}
