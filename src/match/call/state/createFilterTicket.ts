import { ApiClient } from '@/api/ApiClient';
import { Once } from '@/api/route';
import { Constants } from '@/core/Constants';
import { session } from '@/core/session/state';
import { countFilterTickets } from '../../state/tickets';

const { DEFAULT_ORIENTATION, DEFAULT_AGE_FILTER_RANGE } = Constants;

/** Whether the member filters partners and pays for it with a ticket. */
function paysWithTicket(): boolean {
  const { orientation, favorAgeMin, favorAgeMax, membership, genderTicketConfig, genderTicket } =
    session.user ?? {};
  const [youngest, oldest] = DEFAULT_AGE_FILTER_RANGE;
  const hasChosen =
    orientation !== DEFAULT_ORIENTATION || favorAgeMin !== youngest || favorAgeMax !== oldest;
  const isPaying = membership?.is_premium || membership?.is_match_premium;
  return Boolean(hasChosen && !isPaying && genderTicketConfig?.enabled && (genderTicket ?? 0) > 0);
}

/** Uses up one ticket for a call. Calling it again repeats a failed request. */
export function createFilterTicket() {
  const once = new Once();
  let isDone = false;
  return async (): Promise<void> => {
    if (isDone || !paysWithTicket()) return;
    isDone = true;
    try {
      const { success } = await ApiClient.sharedInstance().redeemGenderAgeFilterTicket(once);
      if (success) countFilterTickets();
    } catch {
      isDone = false;
    }
  };
}
