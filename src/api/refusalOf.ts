import { Strings } from '@/i18n/Strings';
import { isRefusal } from './ServerError';

/** Why the service doesn't do it, in its own words if it has answered. */
export const refusalOf = (error: unknown): string =>
  (isRefusal(error) && error.message) || Strings.cantConnect;
