import { ApiClient } from '@/api/ApiClient';
import { AdUnit, InterstitialAds } from '@/core/ads/InterstitialAds';
import { EventBus } from '@/core/EventBus';
import type { MainScreen } from '@/core/mainScreen/MainScreen';
import { quietly } from '@/core/quietly';
import { session } from '@/core/session/state';
import type { Navigator } from '@/platform/navigator/types';
import { catalog } from '@/ui/dialogs/catalog/catalog';
import { offerUpgrade } from '../filter/choosePartner';
import { defaultFilter, isDefaultFilter, updateFilter } from '../filter/matchFilter';

declare module '@/core/EventBus' {
  interface Events {
    /** The tickets for choosing whom to meet have changed. */
    ReloadGenderAgeTicketHint: undefined;
  }
}

const ads = [
  ['ShowMatchEndAd', 'enable_match_hangup_ad', AdUnit.MatchEnd],
  ['ShowCallingEndAd', 'enable_friend_calling_ad', AdUnit.CallEnd],
  ['ShowWaitingEndAd', 'enable_leave_waiting_ad', AdUnit.WaitingEnd],
] as const;

export function showAds(screen: MainScreen): void {
  for (const [event, option, unit] of ads)
    screen.listen(event, () => {
      const isWanted = session.user?.interstitialAdConfig?.[option];
      // An ad would lie over the next call, which may ring already.
      if (isWanted && session.callState === session.CallState.None)
        InterstitialAds.sharedInstance().show(unit);
    });
}

/** A longer talk earns a ticket for choosing whom to meet; a shorter one may have used the last. */
const TICKET_SECONDS = 180;

async function checkGenderAgeFilterTicket(talkSeconds: number, navigator: Navigator) {
  const { genderTicketConfig, membership } = session.user ?? {};
  const isPaying = membership?.is_premium || membership?.is_match_premium;
  if (!genderTicketConfig?.enabled || isPaying || isDefaultFilter()) return;

  const client = ApiClient.sharedInstance();
  if (talkSeconds > TICKET_SECONDS) {
    const { first_gender_ticket_reward_flag } = await client.addGenderAgeFilterTicket();
    EventBus.emit('ReloadGenderAgeTicketHint');
    if (first_gender_ticket_reward_flag)
      (await catalog()).showAddGenderAgeTicketHint(undefined, navigator);
    return;
  }
  const { gender_ticket } = await client.reloadGenderAgeFilterTicket();
  if (gender_ticket !== 0) return;
  updateFilter(defaultFilter);
  await offerUpgrade(navigator);
}

export const followTickets = (screen: MainScreen) =>
  screen.listen('EndMatch', (talkSeconds) =>
    quietly(() => checkGenderAgeFilterTicket(talkSeconds, screen.navigator)),
  );
