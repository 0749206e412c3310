import type { Settings } from '@/core/defaultSettings';
import type { Id } from '@/core/session/state';
import type { Records } from '@/models/records';
import type { UploadProgress } from '@/platform/http/types';

/**
 * The words in which the endpoint catalogue is written. A row says everything about one operation:
 *
 *   sendPictureMessage: post('/api/rooms/{id}/picture', params<{ picture_id: Id }>(), raw()),
 *   fetchRooms: get('/api/rooms', params<Page & { type?: string }>(), list('Room')),
 *   giveGift: post('/mobileapi/gift/give', keys((mate_id: Id, gift_id: Id) => ({ mate_id, gift_id })), raw()),
 *
 * The client's methods and the local backend's router are made from the rows, so this file and the
 * catalogue load nothing of the app.
 */

export type { Id };
/** A record as the server sends it. */
export type Json = Record<string, unknown>;

/**
 * An idempotency key: the service carries out only one request with the same key. Every write gets one by itself; who
 * repeats a write later hands over the same as its last argument.
 */
export class Once {
  constructor(
    readonly key = `${Date.now()}-${Math.random().toString(36).slice(2)}`,
    /**
     * `paid`: an empty answer doesn't tell whether it was carried out. `closed`: the operation is not sent, but the service
     * is asked what has come of it.
     */
    readonly kind: 'paid' | 'free' | 'closed' = 'paid',
  ) {}

  /** With this the operation resolves with its `Outcome`, and rejects with a refusal where the service doesn't know. */
  closed = (): Once => new Once(this.key, 'closed');
}

/**
 * The answer to a write that was carried out. Nothing stands for a write that was not, and never will be, even if the
 * request is still on its way.
 */
export interface Outcome<Answer> {
  readonly answer: Answer;
}

/** Lists come in pages; the offset counts items. */
export interface Page {
  limit?: number;
  offset?: number;
}

/** What the client holds when it builds a request. */
export interface Held {
  /** The sign-in data. */
  readonly session: { token?: string; country_code?: string };
  /** Which device and which build of the app is asking. */
  readonly device: Readonly<Record<string, string | number>>;
  readonly settings: Settings;
  /** How the phone's maker names this installation. */
  readonly cloudUUID: string;
  /** The session token that the device keeps, for requests before the sign-in. */
  storedToken(): Promise<string | undefined>;
}

/**
 * Adds common parameters, such as the session's, to the operation's own. Of two with the same key the later one wins.
 */
export type Carry = (own: object, held: Held) => object;

export const all: Carry = (own, { session, device }) => ({ ...own, ...session, ...device });
export const deviceOnly: Carry = (own, { device }) => ({ ...own, ...device });
export const sessionOnly: Carry = (own, { session }) => ({ ...own, ...session });
export const nothing: Carry = (own) => own;

type Headers = Record<string, string>;

interface Options {
  /** The setting that holds the address before the path. */
  readonly host: keyof Settings;
  readonly carry: Carry;
  readonly headers?: (held: Held) => Headers | Promise<Headers>;
  /** The query of a request that has a body as well. */
  readonly query?: (held: Held) => object;
  /** The values of the query are encoded already. */
  readonly encoded?: boolean;
  /** Writes the body of a request that does not send JSON. */
  readonly body?: (sent: object) => string;
  /**
   * The timeout in seconds, which begins anew with each part of the reply. By default GET requests have 20, and others
   * that of the platform, which is also that of each upload.
   */
  readonly limit?: number;
  /** Nobody waits for it: on a slow connection it lets the requests of the open screen go first. */
  readonly givesWay?: true;
  /** Accepts replies with a status of 500 and above, unless they hold an `error`. */
  readonly anyStatus?: boolean;
  /**
   * For whatever costs or gives something. The last argument has to be an idempotency key, or `free` if it costs
   * nothing now.
   */
  readonly once?: true;
}

/** Turns JSON into the record of that name, a list into a list of records. */
export interface Mapper {
  <N extends keyof Records>(name: N, json: readonly unknown[]): Records[N][];
  <N extends keyof Records>(name: N, json: unknown): Records[N] | null;
}

/** What the operation resolves with. */
export interface Reply<T> {
  /** The field of the reply that the operation resolves with; without it the whole reply. */
  readonly member?: string;
  readonly record?: keyof Records;
  readonly list?: boolean;
  readonly shape?: (reply: never, map: Mapper) => T;
  /** `none`: any answer will do, and its body is not looked at. */
  readonly format?: 'json' | 'text' | 'none';
  /** Doesn't reject when the reply has a field `error`. */
  readonly unchecked?: boolean;
  /** Resolves with this value instead of rejecting. */
  readonly otherwise?: { readonly value: T };
  /** See `orMaintenance`. */
  readonly maintained?: boolean;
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
  readonly build?: (...args: Args) => object;
  readonly reply: Reply<Result>;
  /** The request is a form with a file; `build` gives an `Upload`. */
  readonly upload?: boolean;
  /** Called without arguments, the operation gives a function that sends the request. */
  readonly prepared?: boolean;
}

/** What the caller hands over after the path's ids. */
interface Sent<Args extends unknown[]> {
  readonly args?: Args;
}

/** All of the operation's arguments, the path's ids first, brought under the server's keys. */
interface Keyed<Args extends unknown[]> {
  readonly build: (...args: Args) => object;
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

type WithKey<Args extends unknown[], O> = O extends { once: true }
  ? [...Args, once: Once | 'free']
  : [...Args, once?: Once];

/** The caller's parameter object, after the path's ids. */
export const params = <P extends object>(): Sent<[params: P]> => ({});
export const optional = <P extends object>(): Sent<[params?: P]> => ({});
/** The caller hands over nothing but the path's ids. */
export const none: Sent<[]> = {};
export const keys = <Args extends unknown[]>(build: (...args: Args) => object): Keyed<Args> => ({
  build,
});

export const raw = <T = unknown>(member?: string): Reply<T> => ({ member });
/** The whole reply is a list, of entries as the service sends them. */
export const rows = <T>(): Reply<T[]> => ({ list: true });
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
export const unread: Reply<void> = { format: 'none' };
export const text: Reply<string> = { format: 'text' };
export const unchecked = <T>(reply: Reply<T>): Reply<T> => ({ ...reply, unchecked: true });

/** The reply, or the given value when the request fails for any reason. */
export const orElse = <T, E>(reply: Reply<T>, value: E): Reply<T | E> =>
  ({ ...reply, otherwise: { value } }) as Reply<T | E>;

/**
 * For the operations without which the app cannot go on: HTTP 503 opens the maintenance page and resolves with
 * nothing, and every other failure becomes a `ServerError`.
 */
export const orMaintenance = <T>(reply: Reply<T>) =>
  ({ ...reply, maintained: true }) as Reply<T | undefined>;

const verb =
  <V extends Route['verb']>(verb: V) =>
  <
    const P extends string,
    S extends Sent<unknown[]> | Keyed<never>,
    Result,
    O extends Partial<Options>,
  >(
    path: P,
    sent: S,
    reply: Reply<Result>,
    options?: O,
  ) =>
    ({
      verb,
      host: 'API_DOMAIN',
      path,
      carry: all,
      reply,
      ...sent,
      ...options,
    }) as unknown as Route<V extends 'GET' ? ArgsOf<P, S> : WithKey<ArgsOf<P, S>, O>, Result>;

/**
 * For what others wait behind, such as the next message: it is given up sooner, and sent again with the same idempotency
 * key.
 */
export const queued = { limit: 12 } as const;

/** For what the app tells and learns beside all that a member looks at. */
export const aside = { givesWay: true } as const;

export const get = verb('GET');
export const post = verb('POST');
export const put = verb('PUT');
export const theDelete = verb('DELETE');

export const prepared = <Args extends unknown[], Result>(route: Route<Args, Result>) => ({
  ...route,
  prepared: true as const,
});

export type Progress = (progress: UploadProgress) => void;

/** A file of the device and what travels with it. */
export type Upload = UploadedFile & {
  readonly fields?: object;
  readonly query?: object;
  /** A refusal gives its reason as the reply's text. */
  readonly explained?: boolean;
  readonly onProgress?: Progress;
};

type UploadedFile =
  /** The address of a picture. */
  | { readonly picture: string; readonly recording?: undefined }
  /** The name of a recording in the documents folder. */
  | { readonly recording: string; readonly picture?: undefined };

export const upload = <Args extends unknown[], Result, O extends Partial<Options>>(
  path: string,
  build: (...args: Args) => Upload,
  reply: Reply<Result>,
  options?: O,
) =>
  ({
    verb: 'POST',
    host: 'API_DOMAIN',
    path,
    carry: sessionOnly,
    reply,
    build,
    upload: true,
    ...options,
  }) as unknown as Route<WithKey<Args, O>, Result>;

/** The arguments of most uploads. */
export const picture = (picture: string, onProgress?: Progress): Upload => ({
  picture,
  onProgress,
});
