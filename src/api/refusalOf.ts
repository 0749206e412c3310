import { Strings } from '@/i18n/Strings';
import { ServerError } from './ServerError';

/** Why the service doesn't do it, in its own words if it has any. */
export const refusalOf = (error: unknown): string =>
  (error instanceof ServerError && error.message) || Strings.cantConnect;
