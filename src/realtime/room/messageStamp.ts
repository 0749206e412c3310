import { serviceNow } from '@/core/time/serviceClock';

let last = 0;

/** The time in milliseconds by which a message is known; never the same twice. */
export function messageStamp(): number {
  last = Math.max(serviceNow(), last + 1);
  return last;
}
