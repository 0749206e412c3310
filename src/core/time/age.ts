import { runningTime } from '@/platform/runningTime';

/** When something was loaded. */
export interface Moment {
  readonly running: number;
  readonly clock: number;
}

export const thisMoment = (): Moment => ({ running: runningTime(), clock: Date.now() });

/**
 * The age of something that was loaded, in milliseconds. In browsers no running time passes while the device sleeps, but the
 * clock goes on. One that was set forward makes things older, which costs a request.
 */
export const ageOf = (loaded?: Moment): number =>
  loaded
    ? Math.max(runningTime() - loaded.running, Date.now() - loaded.clock)
    : Number.POSITIVE_INFINITY;
