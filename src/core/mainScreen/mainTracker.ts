import { EventTracker } from '../tracking/EventTracker';
import { screenContext } from '../tracking/screenContext';

/** For all that lies over the main tabs. Only the screen itself reports that it comes and goes. */
export const mainTracker = new EventTracker(screenContext('MainView', {}));
