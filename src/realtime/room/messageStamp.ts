import { serviceNow } from '@/core/time/serviceClock';

let last = 0;

/** A unique time in milliseconds that identifies a message. */
export function messageStamp(): number {
  last = Math.max(serviceNow(), last + 1);
  return last;
}
