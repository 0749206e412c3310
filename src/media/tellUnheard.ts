import { Strings } from '@/i18n/Strings';
import { Alerts } from '@/ui/dialogs/Alerts';

/** A voice that the member has asked for can't be had. */
export const tellUnheard = () =>
  Alerts.alert(Strings.cantConnect, Strings.tryAgainLater, Strings.ok);
