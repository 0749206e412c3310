import { openStorePage } from '@/core/otherApps';
import { Strings } from '@/i18n/Strings';
import { isIOS } from '@/platform/os';
import type { JoinAnswer } from '@/realtime/match/events';
import { Alerts } from '@/ui/dialogs/Alerts';

/** The texts of the server's refusals, by `type`. */
const refusals: Readonly<Record<number, (answer: JoinAnswer) => void>> = {
  1: () => Alerts.alert(Strings.versionOutdated, undefined, Strings.goUpdate, openStorePage),
  2: () => Alerts.alert(Strings.youAreBlocked, undefined, Strings.ok),
  3: ({ duration = 0 }) =>
    Alerts.alert(
      Strings.matchCoolDownTitle,
      Strings.formatString(Strings.matchCoolDownDesc, duration / 60),
      Strings.ok,
    ),
};

/** Tells the member why joining the line failed. */
export function explainRefusal(answer: JoinAnswer | Error): void {
  if ('code' in answer && answer.code === 'NO_LOCATION') {
    const tutorial = isIOS
      ? Strings.authorizeLocationTutorial
      : Strings.authorizeLocationTutorialAndroid;
    Alerts.alert(Strings.authorizeLocationFailed, tutorial);
    return;
  }
  const refusal = answer instanceof Error ? undefined : refusals[answer.type ?? 0];
  if (refusal) refusal(answer as JoinAnswer);
  else Alerts.alert(Strings.cantConnect, undefined, Strings.tryAgainLater);
}
