import { nativeModule } from '../native';

/** Android's side, in `modules/clock`. An iPhone's own clock goes on while the phone sleeps. */
const android = nativeModule<{ now(): number }>('Clock');

const passed = () => android.now?.() ?? performance.now();
const beginning = Date.now() - passed();

/**
 * Milliseconds since 1970, as the phone took it to be when the app began: whoever sets its clock meanwhile changes
 * nothing. How long something lasts is measured by it. It means nothing to others, nor to the next run.
 */
export const runningTime = (): number => beginning + passed();
