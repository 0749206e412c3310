import { liveDatabase } from './database/databases';

/** How far the service's clock is ahead of this phone's, in milliseconds. */
let ahead = 0;

/** Follows the difference for as long as somebody needs it; the result ends it. */
export const followServiceClock = () =>
  liveDatabase.child('.info', 'serverTimeOffset').listen((difference) => {
    ahead = Number(difference) || 0;
  });

/** For what begins and ends by the service's clock: a phone can be minutes off. */
export const serviceNow = (): number => Date.now() + ahead;

/** When this phone's own clock will show it. */
export const phoneTime = (time: number): number => time - ahead;
