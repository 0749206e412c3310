import { ApiClient } from '@/api/ApiClient';
import { Constants } from '@/core/Constants';
import { type DeepLinkPayload, readLinkPath } from '@/core/DeepLinkParser';
import { EventBus } from '@/core/EventBus';
import type { MainScreen } from '@/core/mainScreen/MainScreen';
import { quietly } from '@/core/quietly';
import { reasonOf } from '@/core/reasonOf';
import { EventTracker } from '@/core/tracking/EventTracker';
import { onDeviceEvent } from '@/platform/deviceEvents';
import { isIOS, os } from '@/platform/os';
import { storage } from '@/platform/storage';
import { showNotice } from '@/ui/dialogs/showNotice';
import { classify, type LinkKeys, PNType } from '../links/classify';

declare module '@/core/EventBus' {
  interface Events {
    /** The member has pressed a link or a notification, and is on their way to what it names. */
    LinkFollowed: undefined;
  }
}

const client = ApiClient.sharedInstance();
const NOTICE_SECONDS = 5;

/** The keys that the server keeps for a code. */
async function decode(link: DeepLinkPayload['additionalData']): Promise<LinkKeys> {
  const { path = '' } = await client.decodeAppLink(link);
  return readLinkPath(path);
}

function report({ push_id, rid }: LinkKeys): void {
  EventTracker.trackEvent('open_notification', { notification_id: push_id });
  if (rid) new EventTracker().openFCMNotification(rid);
  if (push_id) quietly(() => client.recordPushNotification({ historyId: push_id, device: os }));
}

async function lead(kind: PNType | undefined, keys: LinkKeys, screen: MainScreen): Promise<void> {
  if (!kind) return;
  const { openLink } = await import('../links/openLink');
  // The server may have taken its time with a code, and the member may have logged out since.
  if (screen.isOpen) await openLink(kind, keys, screen);
}

/** Tells the member when a pressed link or notification leads nowhere now. */
async function open({ additionalData }: DeepLinkPayload, screen: MainScreen): Promise<void> {
  EventBus.emit('LinkFollowed');
  quietly(() => storage.remove(Constants.DEEP_LINK_KEY));
  try {
    const keys = additionalData.code ? await decode(additionalData) : additionalData;
    report(keys);
    await lead(classify(keys), keys, screen);
  } catch (error) {
    if (screen.isOpen) showNotice(screen.navigator, 'dangerous', reasonOf(error), NOTICE_SECONDS);
  }
}

/** Too urgent to wait until the member looks at their notifications. */
const urgent: readonly (PNType | undefined)[] = [PNType.Call, PNType.MatchVOIP];

/** Opens what links and notifications ask for: the one that came before the main screen, and all that come later. */
export async function followLinks(screen: MainScreen): Promise<void> {
  let isOvertaken = false;
  screen.listen('OpenNotification', (opened) => {
    isOvertaken = true;
    quietly(() => open(opened, screen));
  });
  screen.keep(
    onDeviceEvent('OnNotificationReceived', (keys = {}) => {
      // An iPhone also hands over what other services send.
      if (isIOS && !keys.is_from_ol) return;
      const kind = classify(keys);
      if (urgent.includes(kind)) quietly(() => lead(kind, keys, screen));
    }),
  );
  const parked = await storage.get(Constants.DEEP_LINK_KEY);
  if (parked && !isOvertaken) await open(JSON.parse(parked), screen);
}
