import type { Records } from './records';

type RecordName = keyof Records;

/** Where a property's value stands in the server's JSON, and which record it is turned into. */
interface Field<T = unknown> {
  readonly key: string;
  readonly record?: RecordName;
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

export const text = (key: string): Field<string> => ({ key });
export const number = (key: string): Field<number> => ({ key });
export const flag = (key: string): Field<boolean> => ({ key });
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
});

/**
 * The base class of a server record. One table gives both the properties' types and their places in the JSON:
 * `class Mate extends serverRecord({ id: number('id'), user: record('User', 'user') }) {}`
 */
export function serverRecord<M extends Mapping>(mapping: M) {
  const base = class {};
  return Object.assign(base, { mapping }) as { new (): Properties<M>; readonly mapping: M };
}
