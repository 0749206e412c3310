import { Strings } from '@/i18n/Strings';
import { Alerts } from '@/ui/dialogs/Alerts';

/** Tells that a requested voice can't be loaded. */
export const tellUnheard = () =>
  Alerts.alert(Strings.cantConnect, Strings.tryAgainLater, Strings.ok);
