import { Strings } from '@/i18n/Strings';
import { SpokenError } from '@/platform/SpokenError';
import { serverError } from './ServerError';

/** The reply's JSON. A true `error` in it is the server's way to say that the request failed. */
export function readReply(body: string, { unchecked = false } = {}): unknown {
  const json = parse(body);
  const error = (json as { error?: unknown } | null)?.error;
  if (error && !unchecked) throw serverError(error);
  return json;
}

const isGap = (entry: unknown) =>
  entry === null ||
  (typeof entry === 'object' && !Array.isArray(entry) && Object.keys(entry).length === 0);

/** In these lists the index has a meaning. */
const isNumbered = (key: string) => key.startsWith('taplytics');

/** A reviver for `JSON.parse`: leaves out fields that are null, and null or empty entries of lists. */
function withoutGaps(this: unknown, key: string, value: unknown): unknown {
  if (value === null && !Array.isArray(this)) return undefined;
  return Array.isArray(value) && !isNumbered(key) ? value.filter((entry) => !isGap(entry)) : value;
}

/** Anything but JSON, such as the HTML page of a gateway, rejects with a message for members. */
function parse(body: string): unknown {
  try {
    return JSON.parse(body, withoutGaps);
  } catch (cause) {
    throw new SpokenError(Strings.tryAgainLater, { cause });
  }
}

/**
 * A plain text is a message for members, and JSON can hold one. HTML is none: it comes from a gateway, or from the
 * sign-in page of a network.
 */
export function spokenText(body: string): string {
  if (/^\s*</.test(body)) return Strings.tryAgainLater;
  if (!/^\s*[{[]/.test(body)) return body;
  const json = parse(body);
  return serverError(Object(json).error ?? json).message;
}
