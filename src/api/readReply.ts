import { serverError } from './ServerError';

/** The reply's JSON. A true `error` in it is the server's way to say that the request failed. */
export function readReply(body: string, { unchecked = false } = {}): unknown {
  const json: unknown = JSON.parse(body);
  const error = (json as { error?: unknown } | null)?.error;
  if (error && !unchecked) throw serverError(error);
  return json;
}
