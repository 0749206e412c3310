/*
 * Verifies a member by their Facebook account in two steps: the sign-in yields an access token,
 * then the server checks it. The session's user changes only after the server reports success.
 */
import { ApiClient } from '@/api/ApiClient';
import { reasonOf } from '@/core/reasonOf';
import { changeUser } from '@/core/session/member';
import { settings } from '@/core/settings';
import { Strings } from '@/i18n/Strings';
import type { Navigator } from '@/platform/navigator/types';
import { outsideSignIn } from '@/platform/outsideSignIn';
import { CANCELLED } from '@/platform/outsideSignIn/types';
import { showNotice } from '../showNotice';

/** Signs in to Facebook, and has the server check the account. Cancelling shows no error. */
export async function verifyByFacebook(navigator: Navigator): Promise<void> {
  // The default also replaces undefined, so a refusal without a message still shows
  // `verifyFailed`.
  const fail = (message = Strings.verifyFailed) => showNotice(navigator, 'dangerous', message, 5);
  let token: string;
  // Kept apart from the server's step, since only the sign-in can be cancelled, and its other
  // errors get the general text.
  try {
    token = (await outsideSignIn.facebook(settings)).accessToken;
  } catch (error) {
    if ((error as Error).message !== CANCELLED) fail();
    return;
  }
  try {
    const reply = await ApiClient.sharedInstance().fetchFacebookAuth({ access_token: token });
    if (!reply.success) return fail(reply.error?.message);
    changeUser({ forumPhoneVerified: true });
    showNotice(navigator, 'success', Strings.verifySuccess, 5);
  } catch (error) {
    fail(reasonOf(error));
  }
}
