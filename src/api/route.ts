import type { Records } from '@/models/records';

/**
 * The words in which the endpoint catalogue is written. A row says everything about one operation:
 *
 *   sendTextMessage: post('/api/rooms/{id}/message', params<{ message: string }>(), raw<{ coin?: number }>()),
 *   fetchRooms: get('/api/rooms', params<Page & { type?: string }>(), list('Room')),
 *   decideMate: post('/api/mates/{id}/decide', keys((mate_id: Id, decision: Answer) => ({ mate_id, decision })), one('Mate')),
 *
 * The client's methods and the local backend's router are made from the rows, so this file and the
 * catalogue load nothing of the app.
 */

export type Id = number | string;
export type Verb = 'get' | 'post' | 'put' | 'theDelete';
export type Params = object;

/** What the caller hands over after the path's ids. */
export interface Sent<Args extends unknown[]> {
  readonly args?: Args;
}

/** All of the operation's arguments, the path's ids first, brought under the server's keys. */
export interface Keyed<Args extends unknown[]> {
  readonly build: (...args: Args) => Params;
}

/** What the operation resolves with. */
export interface Reply<T> {
  /** The member of the reply that counts; without it the whole reply. */
  readonly member?: string;
  readonly record?: keyof Records;
  /** Resolves this in place of a failure. */
  readonly otherwise?: T;
  readonly catches?: boolean;
  readonly type?: T;
}

export interface Route<Args extends unknown[] = unknown[], Result = unknown> {
  readonly verb: Verb;
  /** With the path's parameters in braces: the operation's first arguments, in order. */
  readonly path: string;
  readonly build?: (...args: Args) => Params;
  readonly reply: Reply<Result>;
}

type PathIds<P extends string> = P extends `${string}{${string}}${infer Rest}`
  ? [id: Id, ...PathIds<Rest>]
  : [];

type ArgsOf<P extends string, S> =
  S extends Keyed<infer Args>
    ? Args
    : S extends Sent<infer Args>
      ? [...PathIds<P>, ...Args]
      : never;

/** The caller's parameter object, after the path's ids. */
export const params = <P extends Params>(): Sent<[params: P]> => ({});
export const optional = <P extends Params>(): Sent<[params?: P]> => ({});
/** Nothing but the sign-in and device data travels. */
export const none: Sent<[]> = {};
/** The operation's arguments under the server's keys; the path takes the first ones. */
export const keys = <Args extends unknown[]>(build: (...args: Args) => Params): Keyed<Args> => ({
  build,
});

export const raw = <T>(member?: string): Reply<T> => ({ member });
export const one = <N extends keyof Records>(record: N, member?: string): Reply<Records[N]> => ({
  record,
  member,
});
export const list = <N extends keyof Records>(record: N, member?: string): Reply<Records[N][]> => ({
  record,
  member,
});
/** The reply, or the given value when the request fails for any reason. */
export const orElse = <T, E>(reply: Reply<T>, otherwise: E): Reply<T | E> =>
  ({
    ...reply,
    otherwise,
    catches: true,
  }) as Reply<T | E>;

const verb =
  (verb: Verb) =>
  <const P extends string, S extends Sent<unknown[]> | Keyed<never>, Result>(
    path: P,
    sent: S,
    reply: Reply<Result>,
  ) =>
    ({ verb, path, reply, ...sent }) as unknown as Route<ArgsOf<P, S>, Result>;

export const get = verb('get');
export const post = verb('post');
export const put = verb('put');
export const theDelete = verb('theDelete');
