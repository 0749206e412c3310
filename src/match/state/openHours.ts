import { ApiClient } from '@/api/ApiClient';
import type { Hours } from '@/models/user/Switch';

/** The time zone of the service's hours. */
const ZONE = '+08:00';

/** The local time there, as a date with these hours. */
export const wallClock = async () =>
  new Date((await ApiClient.sharedInstance().correctTime(ZONE)).time);

/** Hours whose end is not after their start run past midnight, so equal ones mean always. */
export function isOpenAt(time: Date, { start, end }: Hours): boolean {
  const hour = time.getHours();
  return end > start ? hour >= start && hour < end : hour >= start || hour < end;
}

/** Milliseconds until the hours begin next. */
export function untilOpening(time: Date, { start }: Hours): number {
  const opening = new Date(time);
  opening.setHours(start, 0, 0, 0);
  if (opening <= time) opening.setDate(opening.getDate() + 1);
  return opening.getTime() - time.getTime();
}
