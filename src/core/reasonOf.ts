import { Strings } from '@/i18n/Strings';
import { SpokenError, Unreached } from '@/platform/SpokenError';

/** Why something has failed, as members read it: what a fault of the app says is not for them. */
export function reasonOf(error: unknown): string {
  if (error instanceof Unreached) return Strings.cantConnect;
  return (error instanceof SpokenError && error.message) || Strings.tryAgainLater;
}
