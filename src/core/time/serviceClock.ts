import { runningTime } from '@/platform/runningTime';

/** How far the service's clock is ahead of what this run measures its time by, in milliseconds. */
let ahead: number | undefined;

/** The service has told what its clock shows. */
export function setServiceClock(time: number): void {
  ahead = time - runningTime();
}

/**
 * When it is, for whatever begins, ends or has happened by the service's clock: a phone's own can be hours off. Until the
 * service has told, that one has to do.
 */
export const serviceNow = (): number =>
  ahead === undefined ? Date.now() : Math.round(runningTime() + ahead);
