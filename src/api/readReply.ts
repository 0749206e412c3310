import { Strings } from '@/i18n/Strings';
import { serverError } from './ServerError';

/** The reply's JSON. A true `error` in it is the server's way to say that the request failed. */
export function readReply(body: string, { unchecked = false } = {}): unknown {
  const json = parse(body);
  const error = (json as { error?: unknown } | null)?.error;
  if (error && !unchecked) throw serverError(error);
  return json;
}

/** What else comes is no answer of the server, and screens show the error. */
function parse(body: string): unknown {
  try {
    return JSON.parse(body);
  } catch (cause) {
    throw new Error(Strings.tryAgainLater, { cause });
  }
}

/** What a body says to members: the page of a gateway, or of a network that wants a sign-in, says nothing. */
export const spokenText = (body: string) => (/^\s*</.test(body) ? Strings.tryAgainLater : body);
