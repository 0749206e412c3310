/*
 * Gives administrators two measures against a host, both keyed by the host's id. Closing the room
 * sends its request at once, while removing the background first asks for confirmation.
 */
import { ApiClient } from '@/api/ApiClient';
import type { Id } from '@/core/session/state';
import { alert } from '@/platform/alerts';
import { FirebaseManager } from '@/realtime/FirebaseManager';
import { Alerts } from '@/ui/dialogs/Alerts';

/** All staff of the service read Chinese. */
export const adminTexts = { closeRoom: '強制關播', removeBackground: '下架背景' };

/** Ends the stream of a host who breaks the rules. */
export async function forceCloseRadio(hostId: Id): Promise<void> {
  try {
    // A failure ends in the alert below, so the returned promise resolves either way.
    await ApiClient.sharedInstance().killStream(hostId);
  } catch (error) {
    Alerts.failure(error);
  }
}

export const forceRemoveBackgroundImage = (hostId: Id) =>
  alert(
    '是否要下架該直播主的背景圖片？',
    '',
    [
      { text: '否', style: 'cancel' },
      {
        text: '是',
        // Nothing waits for this call, so its rejection has to be caught here.
        onPress: () =>
          void FirebaseManager.sharedInstance()
            .forceRemoveBackgroundImage(hostId)
            .catch(Alerts.failure),
      },
    ],
    { cancelable: true },
  );
