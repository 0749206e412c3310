import type { Records } from './records';

type RecordName = keyof Records;

/** Where a property's value stands in the server's JSON, and what it is turned into. */
export interface Field<T = unknown> {
  readonly key: string;
  /** Converts a value. The result is undefined for one that makes no sense, as if it had not come. */
  readonly read?: (value: unknown) => unknown;
  readonly record?: RecordName;
  /** A list of records. */
  readonly isList?: boolean;
  /** Only for the type checker: the property's type. */
  readonly type?: T;
}

type Mapping = { readonly [property: string]: Field };

type Properties<M> = {
  -readonly [P in keyof M]?: M[P] extends Field<infer T> ? T : never;
};

/** A class whose instances a mapping can fill. */
export interface RecordClass<T = object> {
  new (): T;
  readonly mapping: Mapping;
}

export function readText(value: unknown): string | undefined {
  if (typeof value === 'string') return value;
  return typeof value === 'number' ? String(value) : undefined;
}

export function readNumber(value: unknown): number | undefined {
  const isWritten = typeof value === 'string' && value.trim() !== '';
  const number = isWritten ? Number(value) : value;
  return typeof number === 'number' && Number.isFinite(number) ? number : undefined;
}

export const text = (key: string): Field<string> => ({ key, read: readText });
export const number = (key: string): Field<number> => ({ key, read: readNumber });
export const flag = (key: string): Field<boolean> => ({ key });
/** A list whose entries are kept as the server sends them. */
export const list = <T>(key: string): Field<T[]> => ({
  key,
  read: (value) => (Array.isArray(value) ? value : undefined),
});
/** A value that is kept as the server sends it, with the server's own keys inside. */
export const raw = <T = unknown>(key: string): Field<T> => ({ key });
/** A property that belongs to the record but is filled by the app, never by the server. */
export const unsent = <T>(): Field<T> => ({ key: '' });
export const record = <N extends RecordName>(name: N, key: string): Field<Records[N]> => ({
  key,
  record: name,
});
export const records = <N extends RecordName>(name: N, key: string): Field<Records[N][]> => ({
  key,
  record: name,
  isList: true,
});

/**
 * The base class of a server record. One table gives both the properties' types and their places in the JSON:
 * `class Mate extends serverRecord({ id: number('id'), user: record('User', 'user') }) {}`
 */
export function serverRecord<M extends Mapping>(mapping: M) {
  const base = class {};
  return Object.assign(base, { mapping }) as { new (): Properties<M>; readonly mapping: M };
}
