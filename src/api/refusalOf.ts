import { Strings } from '@/i18n/Strings';
import { ServerError } from './ServerError';

/** Why the service doesn't do it, in its own words if it has answered. */
export const refusalOf = (error: unknown): string =>
  (error instanceof ServerError && error.answered && error.message) || Strings.cantConnect;
