import { Strings } from '@/i18n/Strings';
import { SpokenError, Unreached } from '@/platform/SpokenError';

/** An error message for members. Only a `SpokenError` has one; other errors are faults of the app. */
export function reasonOf(error: unknown): string {
  if (error instanceof Unreached) return Strings.cantConnect;
  return (error instanceof SpokenError && error.message) || Strings.tryAgainLater;
}
