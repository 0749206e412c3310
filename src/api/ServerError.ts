import { Strings } from '@/i18n/Strings';
import { SpokenError } from '@/platform/SpokenError';

/** A failure that the server reports; what else can go wrong with a request has errors of its own. */
export class ServerError extends SpokenError {
  override readonly name = 'ServerError';
  readonly code?: number;
  /** False when the connection failed, so that the server has neither agreed nor refused. */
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

/** The service has said no. A lost connection says nothing: what was asked for may have been done. */
export const isRefusal = (error: unknown): error is ServerError =>
  error instanceof ServerError && error.answered;

/**
 * The error for what stands under `error` in a reply: a text, or a record with a message and a code. Members read the
 * message, so one that has no words gets some.
 */
export function serverError(error: unknown): ServerError {
  const { message = error, code } = error as { message?: unknown; code?: number };
  const isText = typeof message === 'string' && message !== '';
  return new ServerError({ message: isText ? message : Strings.tryAgainLater, code });
}
