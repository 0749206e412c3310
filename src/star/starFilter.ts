import { Constants } from '@/core/Constants';
import { session } from '@/core/session/state';
import { storage } from '@/platform/storage';

/** The filter of the lists, as stored on the device. */
interface StarFilter {
  /** 1 men, 2 women, 3 both. */
  filterOrientation: number;
  filterAgeMin: number;
  filterAgeMax: number;
  filterLanguages: number[];
}

const YOUNGEST = 17;
const OLDEST = 55;
const MEN = 1;
const WOMEN = 2;

const usual = (): StarFilter => ({
  filterOrientation: session.user?.gender ? WOMEN : MEN,
  filterAgeMin: YOUNGEST,
  filterAgeMax: OLDEST,
  filterLanguages: [],
});

/** Until the member chooses languages, the filter has their own. */
export async function loadStarFilter(): Promise<StarFilter> {
  const text = await storage.get(Constants.STAR_FILTER_KEY).catch(() => null);
  const filter = usual();
  try {
    Object.assign(filter, JSON.parse(text ?? '{}'));
  } catch {
    // An unreadable filter is ignored.
  }
  return {
    ...filter,
    filterAgeMin: Math.max(YOUNGEST, filter.filterAgeMin),
    filterAgeMax: Math.min(OLDEST, filter.filterAgeMax),
    filterLanguages: filter.filterLanguages?.length
      ? filter.filterLanguages
      : (session.user?.languages ?? []),
  };
}

/** The filter in the service's format. */
export const filterParams = (filter: StarFilter) => ({
  orientation: filter.filterOrientation,
  favor_age_min: filter.filterAgeMin,
  favor_age_max: filter.filterAgeMax,
  favor_languages: filter.filterLanguages,
});
