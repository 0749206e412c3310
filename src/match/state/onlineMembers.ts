import { ApiClient } from '@/api/ApiClient';
import { Constants } from '@/core/Constants';
import { createStore } from '@/core/createStore';
import { setAsyncStorageItem } from '@/core/keep';
import { fetchLocation } from '@/core/location';
import { forgetAtLogout } from '@/core/session/forget';
import { session } from '@/core/session/state';
import { shuffled } from '@/core/shuffled';
import type { User } from '@/models/User';
import { storage } from '@/platform/storage';
import { ReportService } from '@/profile/ReportService';
import { Alerts } from '@/ui/dialogs/Alerts';

/** The star list's filter, which the member sets there. */
interface StarFilter {
  filterOrientation?: number;
  filterAgeMin?: number;
  filterAgeMax?: number;
  filterLanguages?: number[];
}

const PAGE = 50;
const YOUNGEST = 17;
const OLDEST = 55;
const MEN = 1;
const WOMEN = 2;

const members = createStore<readonly User[]>([]);
forgetAtLogout(() => members.set([]));

/** Who is there and free to talk, in no particular order. */
export const useOnlineMembers = members.use;

async function starFilter(): Promise<StarFilter> {
  const usual = {
    filterOrientation: session.user?.gender ? WOMEN : MEN,
    filterAgeMin: YOUNGEST,
    filterAgeMax: OLDEST,
  };
  const stored = await storage
    .get(Constants.STAR_FILTER_KEY)
    .then((text) => JSON.parse(text ?? 'null'))
    .catch(() => null);
  const filter: StarFilter = stored ?? usual;
  return {
    ...filter,
    filterAgeMin: filter.filterAgeMin && Math.max(YOUNGEST, filter.filterAgeMin),
    filterAgeMax: filter.filterAgeMax && Math.min(OLDEST, filter.filterAgeMax),
  };
}

/** Without a choice of languages the member's own ones are looked for, here and in the star list. */
async function withLanguages(filter: StarFilter): Promise<StarFilter> {
  if (filter.filterLanguages?.length) return filter;
  const me = await ApiClient.sharedInstance().meShow();
  const chosen = { ...filter, filterLanguages: me?.languages ?? [] };
  setAsyncStorageItem(Constants.STAR_FILTER_KEY, chosen);
  return chosen;
}

export async function loadOnlineMembers(): Promise<void> {
  try {
    const filter = await withLanguages(await starFilter());
    const [found] = await ApiClient.sharedInstance().fetchProfession({
      limit: PAGE,
      offset: 0,
      orientation: filter.filterOrientation,
      favor_age_min: filter.filterAgeMin,
      favor_age_max: filter.filterAgeMax,
      favor_languages: filter.filterLanguages,
      ...(await fetchLocation()),
      use_party_filter: true,
    });
    const unblocked = await ReportService.filterStarList(found);
    members.set(shuffled(unblocked.filter((one) => one.profilePicture && !one.busy)));
  } catch (error) {
    Alerts.failure(error);
  }
}
