/*
 * Refreshes both ticket counts once on mounting and derives what to display from the user. The
 * replies are written to the user object, and the counts are read back through useUser, so changes
 * made elsewhere can show too.
 */
import { useEffect, useState } from 'react';
import { ApiClient } from '@/api/ApiClient';
import { quietly } from '@/core/quietly';
import { session } from '@/core/session/state';
import { useUser } from '@/core/useUser';
import { countFilterTickets } from './tickets';

export const UNLIMITED = '∞';
export type Count = number | typeof UNLIMITED;

export interface Tickets {
  match: Count;
  /** Tickets for the filter. */
  filter: Count;
  /**
   * Comes from the match count's reply, so it stays undefined for members whose matches are
   * unlimited.
   */
  willReloadAt?: string;
}

/** The remaining tickets. Plans make them unlimited, whatever the server counts. */
export function useTickets(): Tickets {
  const [willReloadAt, setWillReloadAt] = useState<string>();
  useEffect(() => {
    const { user } = session;
    if (
      user?.enableMatchTicket &&
      !user.membership?.is_match_premium &&
      !user.hasInfiniteMatchCall()
    )
      quietly(async () => {
        const reply = await ApiClient.sharedInstance().reloadMatchCount();
        user.uploadMatchTicket(reply.match_ticket ?? 0);
        setWillReloadAt(reply.will_reload_at);
      });
    // Runs for everybody, as filter tickets don't depend on the match ticket setting.
    countFilterTickets();
  }, []);

  const me = useUser();
  // is_match_premium lifts both limits, is_premium just the one on filter tickets.
  const { is_premium, is_match_premium } = me?.membership ?? {};
  return {
    match: is_match_premium || me?.hasInfiniteMatchCall() ? UNLIMITED : (me?.matchTicket ?? 0),
    filter: is_premium || is_match_premium ? UNLIMITED : (me?.genderTicket ?? 0),
    willReloadAt,
  };
}
