import { useEffect, useState } from 'react';
import { ApiClient } from '@/api/ApiClient';
import { quietly } from '@/core/quietly';
import { session } from '@/core/session/state';
import { useEvent } from '@/core/useEvent';
import { useUser } from '@/core/useUser';

export const UNLIMITED = '∞';
export type Count = number | typeof UNLIMITED;

export interface Tickets {
  match: Count;
  /** For choosing whom to meet. */
  filter: Count;
  willReloadAt?: string;
}

const countFilterTickets = () =>
  quietly(async () => {
    const { gender_ticket = 0 } = await ApiClient.sharedInstance().reloadGenderAgeFilterTicket();
    session.user?.updateGenderTicket(gender_ticket);
  });

/** The tickets that are left. Plans make them unlimited, whatever the server counts. */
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
    countFilterTickets();
  }, []);
  useEvent('ReloadGenderAgeTicketHint', countFilterTickets);

  const me = useUser();
  const { is_premium, is_match_premium } = me?.membership ?? {};
  return {
    match: is_match_premium || me?.hasInfiniteMatchCall() ? UNLIMITED : (me?.matchTicket ?? 0),
    filter: is_premium || is_match_premium ? UNLIMITED : (me?.genderTicket ?? 0),
    willReloadAt,
  };
}
