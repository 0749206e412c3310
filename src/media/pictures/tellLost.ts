import { Strings } from '@/i18n/Strings';
import { failures } from '@/platform/pictures/types';
import { Alerts } from '@/ui/dialogs/Alerts';

const answers: readonly string[] = Object.values(failures);

/** Tells the member that a chosen picture is lost, such as on a full phone. They know it when they have cancelled. */
export function tellLost(error?: unknown): void {
  if (error instanceof Error && answers.includes(error.message)) return;
  Alerts.alert(Strings.forumCreate_failedToUploadPicture);
}
