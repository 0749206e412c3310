import { ApiClient } from '@/api/ApiClient';
import { Constants } from '@/core/Constants';
import { showDecorations } from '@/core/decorations/showDecorations';
import { quietly } from '@/core/quietly';
import { type FilterReply as MatchFilter, updateUserFilter } from '@/core/session/member';
import { session } from '@/core/session/state';
import { Alerts } from '@/ui/dialogs/Alerts';

export type { MatchFilter };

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

/** The member's filter. What their record lacks counts as no wish. */
export function matchFilter(): MatchFilter {
  const { orientation, favorAgeMin, favorAgeMax, favorDistance, favorLanguages } =
    session.user ?? {};
  const from = Math.max(youngest, favorAgeMin ?? 0);
  // Old records may ask for people older than the scale goes.
  const hasAges = from < oldest;
  return {
    orientation: orientation || defaultFilter.orientation,
    favor_age_min: hasAges ? from : youngest,
    favor_age_max: hasAges ? Math.min(oldest, favorAgeMax || oldest) : oldest,
    favor_distance: favorDistance ?? 0,
    favor_languages: favorLanguages ?? [],
  };
}

/** Without it the service would search among people who stand on no scale, while the member sees everybody chosen. */
export function mendAges(): void {
  if ((session.user?.favorAgeMin ?? 0) < oldest) return;
  const filter = matchFilter();
  updateUserFilter(filter);
  quietly(() => ApiClient.sharedInstance().meFilterUpdate(filter));
}

/** Changes on their way, the newest last. They go one after the other, so that the last one counts. */
const sending: Promise<unknown>[] = [];
/** What the service has taken. */
let taken: MatchFilter;

/**
 * Changes whom the member wants to meet. The choice shows at once, and is taken back with a word about why
 * when the service does not take it. Completes with whether it did.
 */
export async function updateFilter(change: Partial<MatchFilter>): Promise<boolean> {
  if (!session.user) return false;
  const before = matchFilter();
  if (sending.length === 0) taken = before;
  const filter = { ...before, ...change };
  updateUserFilter(filter);
  // Badges and decorations differ by the first language.
  if (filter.favor_languages[0] !== before.favor_languages[0]) void showDecorations();

  const earlier = sending.at(-1);
  const sent = Promise.resolve(earlier)
    .catch(() => {})
    .then(() => ApiClient.sharedInstance().meFilterUpdate(filter));
  sending.push(sent);
  try {
    await sent;
    taken = filter;
    return true;
  } catch (error) {
    // A later change stands for itself.
    if (sending.at(-1) === sent) updateUserFilter(taken);
    Alerts.failure(error);
    return false;
  } finally {
    sending.splice(sending.indexOf(sent), 1);
  }
}
