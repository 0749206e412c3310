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

const hasId = (entry: unknown) => typeof entry === 'object' && entry !== null && 'id' in entry;

/**
 * What the service leaves empty is not there, and an entry in which nothing is said does not keep the others of its list
 * from being shown. Lists of what has no id may mean their entries by their places.
 */
function withoutGaps(this: unknown, _: string, value: unknown): unknown {
  if (value === null && !Array.isArray(this)) return undefined;
  return Array.isArray(value) && value.some(hasId) ? value.filter((entry) => !isGap(entry)) : value;
}

/** What else comes is no answer of the server, and screens show the error. */
function parse(body: string): unknown {
  try {
    return JSON.parse(body, withoutGaps);
  } catch (cause) {
    throw new SpokenError(Strings.tryAgainLater, { cause });
  }
}

/** What a body says to members: the page of a gateway, or of a network that wants a sign-in, says nothing. */
export const spokenText = (body: string) => (/^\s*</.test(body) ? Strings.tryAgainLater : body);
