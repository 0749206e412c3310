import { Strings } from '@/i18n/Strings';
import { alert } from '@/platform/alerts';

/** Asks before barring a member from writing in live rooms. */
export const askToBar = (title: string, message: string, bar: () => void) =>
  alert(title, message, [
    { text: Strings.cancel, style: 'cancel' },
    { text: Strings.unfriendStar, style: 'destructive', onPress: bar },
  ]);
