import { ApiClient } from '@/api/ApiClient';
import { DeepLinkParser, parkPayload } from '@/core/DeepLinkParser';
import { quietly } from '@/core/quietly';
import { session } from '@/core/session/state';
import { EventTracker } from '@/core/tracking/EventTracker';
import { systemName } from '@/platform/device';
import { type DeviceEvents, onDeviceEvent } from '@/platform/deviceEvents';
import { onLink } from '@/platform/links';

async function openNotification(data: DeviceEvents['OnNotificationOpened']) {
  if (!data) return;
  await parkPayload({ additionalData: data });
  new EventTracker().openNotification(data.push_id ?? '');
}

function keepDeviceState(state: DeviceEvents['DeviceState']) {
  session.notificationId = state;
  const client = ApiClient.sharedInstance();
  // Before the sign-in there is nobody to notify. The main screen asks for the state again.
  if (!client.authData.token) return;
  const token = state.pushToken;
  quietly(() => client.mePushTokensCreateV2({ push_token: token }));
  quietly(() => client.registerFCM({ token, platform: systemName(), is_sandbox: false }));
}

/** Hears of opened links and notifications, and of the push service's token for as long as the app runs. */
export function listenToDevice(): void {
  onDeviceEvent('OnNotificationOpened', (data) => quietly(() => openNotification(data)));
  onLink(DeepLinkParser.parse);
  onDeviceEvent('DeviceState', keepDeviceState);
}
