/*
 * Settles the partner filter's tickets when a match ends. `followTickets` hands the seconds talked
 * to the check, which either adds a ticket or reloads the count and, at zero, resets the filter
 * and offers an upgrade.
 */
import { ApiClient } from '@/api/ApiClient';
import type { MainScreen } from '@/core/mainScreen/MainScreen';
import { quietly } from '@/core/quietly';
import { session } from '@/core/session/state';
import type { Navigator } from '@/platform/navigator/types';
import { catalog } from '@/ui/dialogs/catalog/catalog';
import { offerUpgrade } from '../filter/choosePartner';
import { defaultFilter, isDefaultFilter, updateFilter } from '../filter/matchFilter';
import { countFilterTickets } from '../state/tickets';

/** A longer talk earns a ticket for the filter; a shorter one may have used the last. */
const TICKET_SECONDS = 180;

async function checkGenderAgeFilterTicket(talkSeconds: number, navigator: Navigator) {
  const { genderTicketConfig, membership } = session.user ?? {};
  const isPaying = membership?.is_premium || membership?.is_match_premium;
  // Paying members and those with the default filter need no ticket, so the server isn't asked.
  if (!genderTicketConfig?.enabled || isPaying || isDefaultFilter()) return;

  const client = ApiClient.sharedInstance();
  // Strictly more: 181 seconds earn a ticket, while 180 go on to the reload.
  if (talkSeconds > TICKET_SECONDS) {
    const { first_gender_ticket_reward_flag } = await client.addGenderAgeFilterTicket();
    countFilterTickets();
    if (first_gender_ticket_reward_flag)
      (await catalog()).showAddGenderAgeTicketHint(undefined, navigator);
    return;
  }
  const { gender_ticket } = await client.reloadGenderAgeFilterTicket();
  // Only an exact 0 resets the filter; a reply without the field leaves it alone.
  if (gender_ticket !== 0) return;
  updateFilter(defaultFilter);
  await offerUpgrade(navigator);
}

export const followTickets = (screen: MainScreen) =>
  screen.listen('EndMatch', (talkSeconds) =>
    quietly(() => checkGenderAgeFilterTicket(talkSeconds, screen.navigator)),
  );
