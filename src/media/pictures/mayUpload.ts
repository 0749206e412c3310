import { ApiClient } from '@/api/ApiClient';
import { session } from '@/core/session/state';
import { Strings } from '@/i18n/Strings';
import { Alerts } from '@/ui/dialogs/Alerts';
import { imageResizer } from './resize';

/**
 * Lets the service look at a picture before it goes out, and tells the member why it may not. What a service that can't
 * be reached means, the place decides.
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
