import { ApiClient } from '@/api/ApiClient';
import { Constants } from '@/core/Constants';
import { showDecorations } from '@/core/decorations/showDecorations';
import { setAsyncStorageItem, storeToken } from '@/core/keep';
import { UserTabs } from '@/core/mainScreen/UserTabs';
import { NativeBridge } from '@/core/NativeBridge';
import { quietly } from '@/core/quietly';
import { RemoteConfigManager } from '@/core/RemoteConfigManager';
import { adminSettings } from '@/core/session/adminSettings';
import { forgetSession } from '@/core/session/forget';
import { session } from '@/core/session/state';
import { AppsFlyerManager } from '@/core/tracking/AppsFlyerManager';
import { GoogleAnalyticsManager } from '@/core/tracking/GoogleAnalyticsManager';
import { attempt } from '@/core/tracking/reportFailure';
import type { User } from '@/models/User';
import { storage } from '@/platform/storage';

/** A session can end while the app is closed. Then all that waits on the phone is still that member's. */
async function forgetAnother({ id, token = '' }: User): Promise<void> {
  const last = await storage.get(Constants.LAST_MEMBER).catch(() => null);
  if (last !== null && last !== String(id)) {
    await attempt('forgetSession', forgetSession);
    await storeToken(token);
  }
  await setAsyncStorageItem(Constants.LAST_MEMBER, String(id));
}

/** Makes the member the one who is signed in. */
export async function startSession(member: User): Promise<void> {
  await forgetAnother(member);
  // The next steps send it with their requests.
  ApiClient.sharedInstance().authData.token = member.token;
  session.user = member;
  if (member.id && member.name) introduce(member);
  quietly(async () => Object.assign(member, await adminSettings(member)));
  await (member.codePushKey
    ? setAsyncStorageItem(Constants.CUSTOM_CODE_PUSH_KEY, member.codePushKey)
    : storage.remove(Constants.CUSTOM_CODE_PUSH_KEY).catch(() => {}));

  await showDecorations();
  await attempt('UserTabs', UserTabs.initUserTabs);
}

/** Tells the trackers who it is, once the account has a name. */
function introduce({ id, email }: User) {
  const name = String(id);
  quietly(() => NativeBridge.setCrashlyticsUserId(name));
  quietly(() => GoogleAnalyticsManager.sharedInstance().setUserId(name));
  quietly(() => RemoteConfigManager.sharedInstance().checkConfigIsTracked());
  if (email) quietly(() => storage.set(Constants.USER_EMAIL, email));
  AppsFlyerManager.sharedInstance().registerAppflyerID();
  AppsFlyerManager.sharedInstance().trackEvent('af_login');
}
