/*
 * Finishes a sign-in by phone in one of two ways: with a new password, or with the Google account
 * already tied to the member. Both take the user that the phone sign-in returned, and both end in
 * the same step, which stores a token and then hands the user to AuthHelper. The password way goes
 * on with that user; the Google way goes on with the one returned by its own login.
 */
import { ApiClient } from '@/api/ApiClient';
import { Constants } from '@/core/Constants';
import { storeToken } from '@/core/keep';
import { NativeBridge } from '@/core/NativeBridge';
import { dismissModalDetect } from '@/core/navigation';
import { settings } from '@/core/settings';
import type { ScreenTracker } from '@/core/tracking/ScreenTracker';
import { Strings } from '@/i18n/Strings';
import type { User } from '@/models/User';
import type { Navigator } from '@/platform/navigator/types';
import { outsideSignIn } from '@/platform/outsideSignIn';
import { Alerts } from '@/ui/dialogs/Alerts';
import { AuthHelper } from '../../AuthHelper';
import { pushFields } from '../../state/pushFields';

interface Screen {
  navigator: Navigator;
  tracker: ScreenTracker;
  /** As the sign-in by phone has answered. */
  user: User;
}

/**
 * The order matters: the token is stored, and the write awaited, before authSuccess carries on
 * with the user.
 */
async function enter(navigator: Navigator, user: User) {
  await storeToken(user.token ?? '');
  await new AuthHelper(navigator).authSuccess(user);
}

/** The account gets a password, and its member goes on with it. */
export async function choosePassword({ navigator, tracker, user }: Screen, password: string) {
  tracker.trackAction('resetPassword');
  try {
    await ApiClient.sharedInstance().setPasswordFromSms({
      password,
      token: user.token ?? '',
      verify_token: user.passwordResetToken ?? '',
    });
    // Entering waits for the press on OK; until then the token is not stored here.
    Alerts.alert(Strings.resetPasswordS, undefined, Strings.ok, () => void enter(navigator, user));
  } catch (error) {
    Alerts.failure(error, () => dismissModalDetect(navigator));
  }
}

/** The member signs in with the Google account that the service knows. */
export async function chooseGoogleAccount({ navigator, tracker, user }: Screen) {
  tracker.trackAction('GoogleSignIn');
  NativeBridge.logEvent('signIn_select_google');
  try {
    const { idToken } = await new AuthHelper(navigator).googleSignIn();
    const member = await ApiClient.sharedInstance().login({
      avatar_experiment: true,
      ...(await pushFields()),
      id_token: idToken,
    });
    NativeBridge.logEvent('signIn_google');
    // Without a member in the reply there is nobody to enter as, so neither the token nor the
    // conversion report follows.
    if (!member) return;
    // The comparison comes before enter, so a login with a different Google address leaves the
    // stored token untouched. That member gets a message, and Google is left on OK.
    if (member.googleEmail !== user.googleEmail) {
      const leave = () => void outsideSignIn.leaveGoogle(settings);
      return Alerts.alert(Strings.googleAccountConfirmMessage, undefined, Strings.ok, leave);
    }
    await enter(navigator, member);
    // Reached after enter has completed, so a mismatch or a failed entry is not counted as a
    // conversion.
    NativeBridge.reportWithConversionId(Constants.CONVERSION_TRACKING_REGISTER);
  } catch (error) {
    const { message } = error as Error;
    if (message) tracker.trackError(message);
  }
}
