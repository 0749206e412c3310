import { ApiClient } from '@/api/ApiClient';
import { Constants } from '@/core/Constants';
import { type FilterReply, updateUserFilter } from '@/core/session/member';
import { session } from '@/core/session/state';
import { Alerts } from '@/ui/dialogs/Alerts';

const [youngest, oldest] = Constants.DEFAULT_AGE_FILTER_RANGE;

/** Everybody. */
export const defaultFilter = {
  orientation: Constants.DEFAULT_ORIENTATION,
  favor_age_min: youngest,
  favor_age_max: oldest,
};

export function isDefaultFilter(): boolean {
  const { orientation, favorAgeMin, favorAgeMax } = session.user ?? {};
  return (
    orientation === defaultFilter.orientation &&
    favorAgeMin === defaultFilter.favor_age_min &&
    favorAgeMax === defaultFilter.favor_age_max
  );
}

/**
 * Changes whom the member wants to meet. The choice shows at once, and is taken back with a word about why
 * when the service does not take it. Completes with whether it did.
 */
export async function updateFilter(change: Partial<FilterReply>): Promise<boolean> {
  const { user } = session;
  if (!user) return false;
  const before = {
    orientation: user.orientation,
    favor_age_min: user.favorAgeMin,
    favor_age_max: user.favorAgeMax,
    favor_distance: user.favorDistance,
    favor_languages: user.favorLanguages,
  } as FilterReply;
  const filter = { ...before, ...change };
  updateUserFilter(filter);
  try {
    await ApiClient.sharedInstance().meFilterUpdate(filter);
    return true;
  } catch (error) {
    updateUserFilter(before);
    Alerts.failure(error);
    return false;
  }
}
