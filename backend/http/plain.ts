import { unreadable } from '../world/refusals';

/** Far deeper than the service's records. */
export const DEEPEST = 32;

/**
 * What a device has sent, as data and nothing else. No key stands for something that every object has, so whoever
 * reads a value as a text, a number or a record gets one, whatever was sent.
 */
export function plain(value: unknown, depth = 0): unknown {
  if (depth > DEEPEST) throw unreadable();
  if (Array.isArray(value)) return value.map((item) => plain(item, depth + 1));
  if (typeof value !== 'object' || value === null) return value;
  if (ArrayBuffer.isView(value) || value instanceof ArrayBuffer) return undefined;
  const record: Record<string, unknown> = {};
  for (const [key, child] of Object.entries(value))
    if (!(key in Object.prototype)) record[key] = plain(child, depth + 1);
  return record;
}
