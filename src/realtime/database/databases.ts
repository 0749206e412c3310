import { settings } from '@/core/settings';
import { Place } from './Place';
import { loadSignedIn } from './signingIn';

/** A copy of the remote configuration. */
export const configurationDatabase = new Place(settings.CONFIG_DATABASE_URL);
/** The live rooms with their shared data, and the clans. */
export const liveDatabase = new Place(settings.LIVE_DATABASE_URL, '', loadSignedIn);
