import { records } from './records';
import type { Field, RecordClass } from './serverRecord';

type Json = Readonly<Record<string, unknown>>;

/**
 * Turns the server's JSON into records: an object into one instance, a list into a list of instances,
 * nothing into null. Keys that the mapping does not name are dropped. A key that is absent or null leaves
 * its property unset, as does a value of another kind; false and 0 are values like any other. What is no object is no
 * record, and is left out of a list.
 */
export function ModelMapper<T extends object>(json: readonly unknown[], Class: RecordClass<T>): T[];
export function ModelMapper<T extends object>(json: unknown, Class: RecordClass<T>): T | null;
export function ModelMapper<T extends object>(json: unknown, Class: RecordClass<T>) {
  if (Array.isArray(json)) return json.filter(isObject).map((item) => fill(item, Class));
  return isObject(json) ? fill(json, Class) : null;
}

const isObject = (json: unknown): json is Json => typeof json === 'object' && json !== null;

function fill<T extends object>(json: Json, Class: RecordClass<T>): T {
  const values: Record<string, unknown> = {};
  for (const [property, field] of Object.entries(Class.mapping)) {
    const value = field.key === '' ? undefined : meaningOf(field, json[field.key]);
    if (value !== undefined && value !== null) values[property] = value;
  }
  return Object.assign(new Class(), values);
}

function meaningOf({ read, record, isList = false }: Field, value: unknown): unknown {
  if (read) return read(value);
  const Nested: RecordClass | undefined = record && records[record];
  if (!Nested) return value;
  return Array.isArray(value) === isList ? ModelMapper(value, Nested) : undefined;
}
