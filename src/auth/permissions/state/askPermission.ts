import { updateLocation } from '@/core/location';
import { NativeBridge } from '@/core/NativeBridge';
import { closesItself } from '@/core/navigation';
import { EventTracker } from '@/core/tracking/EventTracker';
import type { ScreenTracker } from '@/core/tracking/ScreenTracker';
import { LocationFailed } from '@/core/tracking/TrackingEvents';
import type { Navigator } from '@/platform/navigator/types';
import type { PushPermissions } from '@/platform/notifications/types';
import { isAndroid, isIOS } from '@/platform/os';
import { PresetDialogs } from '@/ui/dialogs/PresetDialogs';

/** 0 not asked yet, 1 granted, -1 refused, -2 the answer could not be read. */
export type PermissionStatus = 0 | 1 | -1 | -2;

/** The asking screen: dialogs open on its navigator, its tracker reports the answers. */
interface Asker {
  navigator: Navigator;
  tracker: Pick<ScreenTracker, 'trackAction'>;
}

type Answer = readonly [action: string, status: PermissionStatus];

function readPushPermissions(flags: PushPermissions | false): Answer {
  if (!flags) return ['NotificationPermissionUnknownCondition', -2];
  const { badge, sound, alert } = flags;
  return badge && sound && alert
    ? ['NotificationPermissionAllow', 1]
    : ['NotificationPermissionDeny', -1];
}

async function requestNotifications(): Promise<Answer> {
  if (isIOS) {
    const reply = await NativeBridge.requestPermissions();
    return readPushPermissions(typeof reply === 'object' && reply.value);
  }
  const isGranted = await NativeBridge.requestNotificationPermissions().catch(() => false);
  return isGranted
    ? ['NotificationPermissionAllow', 1]
    : ['NotificationPermissionUnknownCondition', -1];
}

export async function askNotifications({ tracker }: Asker): Promise<PermissionStatus> {
  const [action, status] = await requestNotifications();
  tracker.trackAction(action);
  return status;
}

export async function askMicrophone({ navigator, tracker }: Asker): Promise<PermissionStatus> {
  tracker.trackAction('MicPermission');
  const isGranted = await NativeBridge.recordPermission(() =>
    PresetDialogs.micDialog(navigator, tracker),
  );
  tracker.trackAction(isGranted ? 'MicPermissionAllow' : 'MicPermissionDeny');
  return isGranted ? 1 : -1;
}

/** By the result of the search: what is reported, and how the member is asked to choose a place instead. */
const places: Readonly<Record<number, readonly [action: string, dialog?: string]>> = {
  0: ['LocationPermissionAllow'],
  1: ['LocationPermissionAllow', 'manually'],
  [-1]: ['LocationPermissionDeny', 'suggest'],
  [-2]: ['LocationPermissionUnknownStatus', ''],
};

/** Looks for the phone's place. When it stays unknown, answers how the member is asked to choose one. */
export async function askLocation({ tracker }: Asker): Promise<string | undefined> {
  // An iPhone asks by itself when it looks for its place.
  if (isAndroid) await NativeBridge.requestPermissions();
  const { errcode, content } = await updateLocation();
  const [action = '', dialog] = places[errcode] ?? places[-2] ?? [];
  tracker.trackAction(action);
  if (errcode === -1 && isAndroid) EventTracker.trackEvent(`${LocationFailed.Reason}${content}`);
  return dialog;
}

/** The map on which the member says where they are; there is no way back from it but by a place. */
export const openPlacePicker = (navigator: Navigator, onChosen: () => void) =>
  navigator.push({
    screen: 'views.LocationView',
    passProps: { type: 'first', setPermissionStatus: onChosen },
    ...closesItself,
  });
