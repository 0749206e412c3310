import { ApiClient } from '@/api/ApiClient';
import type { Fields } from '@/platform/trackers/types';
import { quietly } from '../quietly';
import { signedInMember } from './signedInMember';

/** Reports what happened in the app to the service's collector, unless the server leaves this member out. */
export function reportAppEvent(event_name: string, fields?: Fields) {
  const member = signedInMember();
  if (member && !member.enableNewAppEventTracking) return;
  const client = ApiClient.sharedInstance();
  const body = { event_name, ...fields, user_id: member?.id ?? null, ...client.defaultData };
  quietly(() => client.eventTrackingV2(body));
}

/** Reports an event that is known by its name alone; the client adds the device and the country. */
export function reportNamedEvent(event_name: string, fields?: Fields) {
  const body = { event_name, ...fields, user_id: signedInMember()?.id };
  quietly(() => ApiClient.sharedInstance().eventTracking(body));
}
