import { session } from '@/core/session/state';
import { cities } from '@/platform/worldMap/cities';

/** The great cities of the member's country. */
export const ownCities = () => cities.filter(({ country }) => country === session.countryCode);
