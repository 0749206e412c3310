import { Constants } from '@/core/Constants';
import { session } from '@/core/session/state';
import { storage } from '@/platform/storage';

/** Which members the lists show, as the device keeps it. */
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

/** Until the member has chosen languages, their own are looked for. */
export async function loadStarFilter(): Promise<StarFilter> {
  const text = await storage.get(Constants.STAR_FILTER_KEY).catch(() => null);
  const filter = usual();
  try {
    Object.assign(filter, JSON.parse(text ?? '{}'));
  } catch {
    // An unreadable choice is no choice.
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

/** The filter as the service reads it. */
export const filterParams = (filter: StarFilter) => ({
  orientation: filter.filterOrientation,
  favor_age_min: filter.filterAgeMin,
  favor_age_max: filter.filterAgeMax,
  favor_languages: filter.filterLanguages,
});
