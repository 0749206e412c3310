import { ApiClient } from '@/api/ApiClient';
import { NativeBridge } from '@/core/NativeBridge';
import { reasonOf } from '@/core/reasonOf';
import { changeUser } from '@/core/session/member';
import { Strings } from '@/i18n/Strings';
import type { Navigator } from '@/platform/navigator/types';
import { showNotice } from '../showNotice';

/** Signs in to Facebook and lets the server check the account. Who turns back there hears nothing. */
export async function verifyByFacebook(navigator: Navigator): Promise<void> {
  const login = await NativeBridge.logInWithPermissions().catch(() => undefined);
  if (!login?.accessToken || login.isCancelled) return;
  const fail = (message: string) => showNotice(navigator, 'dangerous', message, 5);
  try {
    const reply = await ApiClient.sharedInstance().fetchFacebookAuth({
      access_token: login.accessToken,
    });
    if (!reply.success) return fail(reply.error?.message ?? Strings.verifyFailed);
    changeUser({ forumPhoneVerified: true });
    showNotice(navigator, 'success', Strings.verifySuccess, 5);
  } catch (error) {
    fail(reasonOf(error));
  }
}
