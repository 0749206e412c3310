import { ApiClient } from '@/api/ApiClient';
import type { Hours } from '@/models/user/Switch';

/** The zone in which the service states its hours. */
const ZONE = '+08:00';

/** The wall clock there, as a date whose own hours read like it. */
export const wallClock = async () =>
  new Date((await ApiClient.sharedInstance().correctTime(ZONE)).time);

/** Hours that end no later than they start run over midnight, so equal ones mean always. */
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
