import { Strings } from '@/i18n/Strings';
import { SpokenError } from '@/platform/SpokenError';

/** From this HTTP status on nobody knows whether the request was carried out. */
export const BROKEN = 500;

/** A failure that the server reports; what else can go wrong with a request has errors of its own. */
export class ServerError extends SpokenError {
  override readonly name = 'ServerError';
  readonly code?: number;
  /** False after a failed connection or a status of 500 and above: the request may have been carried out or not. */
  readonly answered: boolean;

  constructor({
    message,
    code,
    answered = true,
  }: {
    message?: string;
    code?: number;
    answered?: boolean;
  }) {
    super(message);
    this.code = code;
    this.answered = answered;
  }
}

/** Whether the service has refused. After any other error the request may have been carried out. */
export const isRefusal = (error: unknown): error is ServerError =>
  error instanceof ServerError && error.answered;

/**
 * The error for the field `error` of a reply: a text, or a record with a message and a code. Members read the
 * message, so an empty one is replaced.
 */
export function serverError(error: unknown): ServerError {
  const { message = error, code } = error as { message?: unknown; code?: number };
  const isText = typeof message === 'string' && message !== '';
  return new ServerError({ message: isText ? message : Strings.tryAgainLater, code });
}
