import { Constants } from '@/core/Constants';
import { session } from '@/core/session/state';
import { os } from '@/platform/os';
import { storage } from '@/platform/storage';

/** How the push services know this device; every sign-in tells the server. */
export async function pushFields() {
  try {
    const push_token = await storage.get(Constants.APNS_TOKEN_KEY);
    const { notificationId } = session;
    return {
      ...(push_token && { token_device: os, push_token }),
      ...(notificationId && {
        one_signal_player_id: notificationId.userId,
        one_signal_push_token: notificationId.pushToken,
      }),
    };
  } catch {
    // Signing in matters more than notices do.
    return {};
  }
}
