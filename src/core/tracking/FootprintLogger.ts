import { ApiClient } from '@/api/ApiClient';
import { shouldLogStreamerEvent, shouldLogVIPEvent } from '../config/tracking';
import { quietly } from '../quietly';
import { signedInMember } from './signedInMember';

const Events = {
  Login: 'Login',
  EnterLive: 'EnterLive',
  LeaveLive: 'LeaveLive',
  CallAngel: 'CallAngel',
  SendBigGift: 'SendBigGift',
  Live1Hour: 'LiveFor1Hour',
  GetBigGift: 'GetBigGift',
} as const;
type Footprint = (typeof Events)[keyof typeof Events];

/**
 * What VIP members and streamers do, for the people of the service who look after them.
 * The id says who it was; like every tracker's, these records carry no names.
 */
export const FootprintLogger = {
  Events,

  logEvent(event: Footprint, extra_info?: string) {
    const member = signedInMember();
    if (!member || !shouldLogVIPEvent()) return;
    const { id, vipBadgeLevel: vip_badge_level, vLevel: v_level } = member;
    const record = { event, id, vip_badge_level, v_level, extra_info };
    quietly(() => ApiClient.sharedInstance().VIPTracker(record));
  },

  logStreamerEvent(event: Footprint, extra_info?: string) {
    const member = signedInMember();
    if (!member || !shouldLogStreamerEvent()) return;
    const { id, vLevel: v_level } = member;
    const record = { event, id, v_level, extra_info };
    quietly(() => ApiClient.sharedInstance().StreamerTracker(record));
  },
};
