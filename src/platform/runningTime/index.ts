import { nativeModule } from '../native';

/** Android's part, in `modules/clock`. An iPhone's own timer also runs while the phone sleeps. */
const android = nativeModule<{ now(): number }>('Clock');

const passed = () => android.now?.() ?? performance.now();
const beginning = Date.now() - passed();

/**
 * Milliseconds since 1970 by the phone's clock at the start of the app, unaffected by later changes of the clock. Use
 * it to measure durations. Its values have no meaning for other devices or the next start.
 */
export const runningTime = (): number => beginning + passed();
