import { ServerError } from '@/api/ServerError';
import { Strings } from '@/i18n/Strings';
import { Alerts } from './Alerts';

const BARRED = 2004;

/** Says why a call or a live room did not come about. */
export function explainFailure(error: unknown, done?: () => void): void {
  if (error instanceof ServerError && error.code === BARRED) {
    Alerts.alert(Strings.accountBanned, Strings.accountBannedDesc, Strings.ok, done);
    return;
  }
  const message = error instanceof Error ? error.message : String(error);
  Alerts.alert(message, '', Strings.ok, done);
}
