/*
 * Handles the two ways a mail about the school's address leads into the app: one opens the profile
 * editor, the other confirms the address with the token from the link. Both bring the session's
 * user up to date, the first before it shows anything, the second after the service has agreed.
 */
import { ApiClient } from '@/api/ApiClient';
import { showModalDetect } from '@/core/navigation';
import { RemoteConfigManager } from '@/core/RemoteConfigManager';
import { renewUser } from '@/core/renewUser';
import { sendOnce } from '@/core/sendOnce';
import { changeUser, updateMateSpeedBoostExpired } from '@/core/session/member';
import { session } from '@/core/session/state';
import { Strings } from '@/i18n/Strings';
import type { Navigator } from '@/platform/navigator/types';
import { isIOS } from '@/platform/os';
import { Alerts } from '@/ui/dialogs/Alerts';
import { DialogBuilder } from '@/ui/dialogs/DialogBuilder';

export type { School } from './state/School';
export { isSchoolAddress } from './state/schools';

/** A mail asks the member to verify their school's address, which stands in the profile. */
export async function editSchoolEmail(navigator: Navigator): Promise<void> {
  // A failed renewal is ignored, and the editor opens with the user already held. The session is
  // read after the wait, so that a renewed user is the one passed on.
  await renewUser().catch(() => {});
  const { user } = session;
  if (!user) return;
  showModalDetect(navigator, {
    screen: 'views.StarEditView',
    title: Strings.editProfile,
    passProps: { user, type: 'edit', viewFrom: 'deeplink' },
    backButtonHidden: isIOS,
    overrideBackPress: true,
  });
}

/** The member has opened the link in the mail that went to their school's address. */
export async function confirmSchoolEmail(id_token: string, navigator: Navigator): Promise<void> {
  const isCampaign = RemoteConfigManager.sharedInstance().isBackToSchoolCampaignEnable();
  try {
    const { success, mate_speed_boost_expired_at: boostEnd } = await sendOnce(
      ApiClient.sharedInstance().verifyNewUserSchoolMail,
      [{ id_token, enable_back_to_school_campaign: isCampaign }],
    );
    if (!success) return Alerts.alert(Strings.school_verify_fail);
    // Comes before the look at the boost, so the member counts as verified whether or not there is
    // one.
    changeUser({ isSchoolAccount: true });
    if (!boostEnd) return Alerts.alert(Strings.school_verify_done_title);
    new DialogBuilder(navigator)
      .setTitle(Strings.school_verify_done_title)
      .addSingleAction({
        text: Strings.school_verify_done_button,
        // The new end of the boost is stored when the button is pressed, not when the dialog
        // appears.
        onPress: () => updateMateSpeedBoostExpired(boostEnd),
      })
      .show();
  } catch (error) {
    Alerts.failure(error);
  }
}
