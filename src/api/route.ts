import type { Settings } from '@/core/defaultSettings';
import type { Records } from '@/models/records';
import type { UploadProgress } from '@/platform/http/types';

/**
 * The words in which the endpoint catalogue is written. A row says everything about one operation:
 *
 *   sendTextMessage: post('/api/rooms/{id}/message', params<{ message: string }>(), raw<{ coin?: number }>()),
 *   fetchRooms: get('/api/rooms', params<Page & { type?: string }>(), list('Room')),
 *   giveGift: post('/mobileapi/gift/give', keys((mate_id: Id, gift_id: Id) => ({ mate_id, gift_id })), raw()),
 *
 * The client's methods and the local backend's router are made from the rows, so this file and the
 * catalogue load nothing of the app.
 */

export type Id = number | string;
export type Params = object;
/** A record as the server sends it. */
export type Json = Record<string, unknown>;

/** Lists come in pages; the offset counts items. */
export interface Page {
  limit?: number;
  offset?: number;
}

/** What the client holds when it builds a request. */
export interface Held {
  /** The sign-in data. */
  readonly session: { token?: string; country_code?: string };
  /** What tells the server which device and which build of the app is asking. */
  readonly device: Readonly<Record<string, string>>;
  readonly settings: Settings;
}

/** What travels with an operation's own parameters. Where two have the same key, the later one wins. */
export type Carry = (own: Params, held: Held) => Params;

export const all: Carry = (own, { session, device }) => ({ ...own, ...session, ...device });
export const deviceOnly: Carry = (own, { device }) => ({ ...own, ...device });
export const sessionOnly: Carry = (own, { session }) => ({ ...own, ...session });
export const nothing: Carry = (own) => own;

interface Options {
  /** The setting that holds the address before the path. */
  readonly host: keyof Settings;
  readonly carry: Carry;
  readonly headers?: (held: Held) => Record<string, string>;
  /** The query of a request that has a body as well. */
  readonly query?: (held: Held) => Params;
  /** The values of the query are encoded already. */
  readonly encoded?: boolean;
  /** How long to wait for the reply, in seconds. */
  readonly limit?: number;
  /** Some requests judge HTTP 503 by the body, like every other status. */
  readonly anyStatus?: boolean;
  /** HTTP 503 opens the maintenance page, and every other failure becomes a `ServerError`. */
  readonly maintained?: boolean;
}

export type Mapper = <N extends keyof Records>(name: N, json: unknown) => Records[N] | null;

/** What the operation resolves with. */
export interface Reply<T> {
  /** The member of the reply that counts; without it the whole reply. */
  readonly member?: string;
  readonly record?: keyof Records;
  readonly list?: boolean;
  readonly shape?: (reply: never, map: Mapper) => T;
  /** An `error` in the reply is a value like any other. */
  readonly unchecked?: boolean;
  /** Any answer will do; its body is not looked at. */
  readonly unread?: boolean;
  /** Resolves this in place of a failure. */
  readonly otherwise?: { readonly value: T };
  /** Only for the type checker. */
  readonly type?: T;
}

export interface Route<Args extends unknown[] = never, Result = unknown> extends Options {
  readonly verb: 'GET' | 'POST' | 'PUT' | 'DELETE';
  /**
   * With the path's parameters in braces: the operation's first arguments, in order.
   * Where such an argument is an object, its field of that name stands in the path.
   */
  readonly path: string;
  readonly build?: (...args: Args) => Params;
  /** The request is a form with a file, and `build` gives an `Upload`. */
  readonly upload?: boolean;
  readonly reply: Reply<Result>;
}

export type Progress = (progress: UploadProgress) => void;

export interface Upload {
  /** The address of a picture, or the name of a recording in the documents folder. */
  readonly picture?: string;
  readonly recording?: string;
  readonly fields?: Params;
  readonly query?: Params;
  readonly onProgress?: Progress;
}

/** What the caller hands over after the path's ids. */
interface Sent<Args extends unknown[]> {
  readonly args?: Args;
}

/** All of the operation's arguments, the path's ids first, brought under the server's keys. */
interface Keyed<Args extends unknown[]> {
  readonly build: (...args: Args) => Params;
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
/** The caller hands over nothing but the path's ids. */
export const none: Sent<[]> = {};
export const keys = <Args extends unknown[]>(build: (...args: Args) => Params): Keyed<Args> => ({
  build,
});

export const raw = <T = unknown>(member?: string): Reply<T> => ({ member });
/** Without its member in the reply, a record or list is null. */
type Found<M, T> = Reply<M extends string ? T | null : T>;
export const one = <N extends keyof Records, M extends string | undefined = undefined>(
  record: N,
  member?: M,
): Found<M, Records[N]> => ({ record, member });
export const list = <N extends keyof Records, M extends string | undefined = undefined>(
  record: N,
  member?: M,
): Found<M, Records[N][]> => ({ record, member, list: true });
export const shaped = <R, T>(shape: (reply: R, map: Mapper) => T): Reply<T> => ({ shape });
export const unread: Reply<void> = { unread: true };

/** The reply, or the given value when the request fails for any reason. */
export const orElse = <T, E>(reply: Reply<T>, value: E): Reply<T | E> =>
  ({ ...reply, otherwise: { value } }) as Reply<T | E>;

const verb =
  (verb: Route['verb']) =>
  <const P extends string, S extends Sent<unknown[]> | Keyed<never>, Result>(
    path: P,
    sent: S,
    reply: Reply<Result>,
    options: Partial<Options> = {},
  ) =>
    ({
      verb,
      host: 'API_DOMAIN',
      path,
      carry: all,
      reply,
      ...sent,
      ...options,
    }) as unknown as Route<ArgsOf<P, S>, Result>;

export const get = verb('GET');
export const post = verb('POST');
export const put = verb('PUT');
export const theDelete = verb('DELETE');

export const upload = <Args extends unknown[], Result>(
  path: string,
  build: (...args: Args) => Upload,
  reply: Reply<Result>,
  options: Partial<Options> = {},
): Route<Args, Result> => ({
  verb: 'POST',
  host: 'API_DOMAIN',
  path,
  build,
  upload: true,
  carry: sessionOnly,
  reply,
  ...options,
});
