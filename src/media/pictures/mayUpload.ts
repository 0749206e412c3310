import { ApiClient } from '@/api/ApiClient';
import { session } from '@/core/session/state';
import { Strings } from '@/i18n/Strings';
import { Alerts } from '@/ui/dialogs/Alerts';
import { imageResizer } from './resize';

/**
 * Lets the service check a picture before the upload, and tells the member about a refusal. `unreached` is the result
 * when the service can't be reached.
 */
export async function mayUpload(path: string, unreached: 'refuse' | 'accept'): Promise<boolean> {
  try {
    const small = (await imageResizer(path)) ?? path;
    const fields = { gender: session.user?.gender };
    const verdict = await ApiClient.sharedInstance().imageModeration(small, fields);
    if (!('invalid' in verdict && verdict.invalid)) return true;
  } catch {
    if (unreached === 'accept') return true;
    Alerts.alert(Strings.cantConnect, Strings.tryAgainLater);
    return false;
  }
  const { starEditView_imageNudityAlertTitle, starEditView_imageNudityAlertDesc } = Strings;
  Alerts.alert(starEditView_imageNudityAlertTitle, starEditView_imageNudityAlertDesc);
  return false;
}
