import { ApiClient } from '@/api/ApiClient';
import { Constants } from '@/core/Constants';
import { showDecorations } from '@/core/decorations/showDecorations';
import { quietly } from '@/core/quietly';
import { type FilterReply as MatchFilter, updateUserFilter } from '@/core/session/member';
import { session } from '@/core/session/state';
import { Alerts } from '@/ui/dialogs/Alerts';

export type { MatchFilter };

const [youngest, oldest] = Constants.DEFAULT_AGE_FILTER_RANGE;

/** No restriction. */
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

/** The member's filter, with defaults for missing fields. */
export function matchFilter(): MatchFilter {
  const { orientation, favorAgeMin, favorAgeMax, favorDistance, favorLanguages } =
    session.user ?? {};
  const from = Math.max(youngest, favorAgeMin ?? 0);
  // Old records may have ages above the scale.
  const hasAges = from < oldest;
  return {
    orientation: orientation || defaultFilter.orientation,
    favor_age_min: hasAges ? from : youngest,
    favor_age_max: hasAges ? Math.min(oldest, favorAgeMax || oldest) : oldest,
    favor_distance: favorDistance ?? 0,
    favor_languages: favorLanguages ?? [],
  };
}

/** Replaces ages above the scale: the service would search by them, while the member sees everybody chosen. */
export function mendAges(): void {
  if ((session.user?.favorAgeMin ?? 0) < oldest) return;
  const filter = matchFilter();
  const { favor_age_min, favor_age_max } = filter;
  updateUserFilter(filter);
  quietly(() => ApiClient.sharedInstance().meFilterUpdate({ favor_age_min, favor_age_max }));
}

type Change = Partial<MatchFilter>;

/** Changes being saved, the newest last. They are sent one by one, so that the last one counts. */
const sending: { readonly change: Change; readonly sent: Promise<unknown> }[] = [];
/** The filter as the service has it. */
let taken: MatchFilter;

/** Shows the service's values for the changed fields, except those with a later change. */
function settle(change: Change, later: typeof sending): void {
  const settled = Object.entries(taken).filter(
    ([wish]) => wish in change && !later.some((one) => wish in one.change),
  );
  updateUserFilter({ ...matchFilter(), ...Object.fromEntries(settled) });
}

/**
 * Changes the filter, and leaves alone fields changed on another phone. The change shows at once; if the service
 * refuses it, the member is told and it is undone. Completes with whether it was saved.
 */
export async function updateFilter(change: Change): Promise<boolean> {
  const { user } = session;
  if (!user) return false;
  const before = matchFilter();
  if (sending.length === 0) taken = before;
  const filter = { ...before, ...change };
  updateUserFilter(filter);
  // Badges and decorations depend on the first language.
  if (filter.favor_languages[0] !== before.favor_languages[0]) void showDecorations();

  const sent = Promise.resolve(sending.at(-1)?.sent)
    .catch(() => {})
    .then(() => ApiClient.sharedInstance().meFilterUpdate(change));
  const own = { change, sent };
  sending.push(own);
  try {
    await sent;
    taken = { ...taken, ...change };
    return true;
  } catch (error) {
    Alerts.failure(error);
    return false;
  } finally {
    const [, ...later] = sending.splice(sending.indexOf(own));
    sending.push(...later);
    // An answer from before the change may have renewed the record meanwhile.
    if (session.user === user) settle(change, later);
  }
}
