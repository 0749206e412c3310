import { records } from './records';
import type { RecordClass } from './serverRecord';

type Json = Readonly<Record<string, unknown>>;

/**
 * Turns the server's JSON into records: an object into one instance, a list into a list of instances,
 * nothing into null. Keys that the mapping does not name are dropped. A key that is absent or null leaves
 * its property unset; false and 0 are values like any other.
 */
export function ModelMapper<T extends object>(json: readonly unknown[], Class: RecordClass<T>): T[];
export function ModelMapper<T extends object>(json: unknown, Class: RecordClass<T>): T | null;
export function ModelMapper<T extends object>(json: unknown, Class: RecordClass<T>) {
  if (Array.isArray(json)) return json.map((item) => fill(item ?? {}, Class));
  return typeof json === 'object' && json !== null ? fill(json as Json, Class) : null;
}

function fill<T extends object>(json: Json, Class: RecordClass<T>): T {
  const values: Record<string, unknown> = {};
  for (const [property, { key, record }] of Object.entries(Class.mapping)) {
    const value = key === '' ? undefined : json[key];
    if (value === undefined || value === null) continue;
    const Nested: RecordClass | undefined = record && records[record];
    values[property] = Nested ? ModelMapper(value, Nested) : value;
  }
  return Object.assign(new Class(), values);
}
