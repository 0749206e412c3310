/*
 * Shows a web page of the season inside a SeasonPage and answers one message from it with a joke.
 * The page's address and the can count are read from the session once, at the first mount, and
 * together form the URL that is loaded. When the page posts its message, sponsor compares the
 * member's current coins with a price and shows one of two alerts. The share button at the end of
 * the bar opens a sheet that copies the plain page address.
 */
import { useEffect, useState } from 'react';
import { copyText } from '@/core/copyText';
import { getAttachedUserInfoUrl, isEventPage, withQuery } from '@/core/eventPages';
import { quietly } from '@/core/quietly';
import { session } from '@/core/session/state';
import { EventTracker } from '@/core/tracking/EventTracker';
import { Strings } from '@/i18n/Strings';
import type { Navigator } from '@/platform/navigator/types';
import { toast } from '@/platform/toast';
import { ActionSheet } from '@/ui/dialogs/ActionSheet';
import { Alerts } from '@/ui/dialogs/Alerts';
import { IconButton } from '@/ui/IconButton';
import { SeasonPage } from './components/SeasonPage';

const { trackEvent } = EventTracker;
const PRICE = 100;

/** The page asks for cans as a joke: none are spent. */
function sponsor(): void {
  trackEvent('fools_day:click_join');
  const isRich = (session.user?.coin ?? 0) >= PRICE;
  trackEvent(isRich ? 'fools_day:join_success' : 'fools_day:coin_not_sufficient');
  const [title, text] = isRich
    ? [Strings.campaignView_foolsSuccess, Strings.campaignView_foolsSuccessDesc]
    : [Strings.campaignView_foolsFail, Strings.campaignView_foolsFailDesc];
  Alerts.alert(title, text, Strings.confirm);
}

/** The shop of the first of April. */
export default function FoolsDayTab({ navigator }: { navigator: Navigator }) {
  // Both values are frozen in state because SeasonPage keys its frame by the URL: if the coins
  // changed while the tab is open, a new URL would mount a fresh frame and the member would lose
  // their place in the page.
  const [page] = useState(() => session.user?.foolsdayConfig?.url);
  const [cans] = useState(() => session.user?.coin);
  useEffect(() => trackEvent('fools_day:show'), []);

  function share() {
    const copy = () =>
      quietly(async () => {
        // Copies the address without the user info and can count that the loaded URL carries, so
        // these don't travel with a shared link. Without a page, or when copying reports failure,
        // neither the event nor the toast follows.
        if (!page || !(await copyText(page))) return;
        trackEvent('fools_day:copy_link');
        toast(Strings.clipboardHint);
      });
    ActionSheet.show(
      { title: Strings.campaignView_sharedTitle, items: [Strings.copyLink] },
      (index) => index === 0 && copy(),
      navigator,
    );
  }
  return (
    <SeasonPage
      title={Strings.tabCampaign}
      url={page && getAttachedUserInfoUrl(withQuery(page, { cans }))}
      navigator={navigator}
      onMessage={(text, origin) => {
        // Both tests are needed: the text names the request, and the origin must belong to an
        // event page, since a frame may navigate to pages elsewhere that can post the same text.
        if (text === 'fundraising_check' && isEventPage(origin)) sponsor();
      }}
      end={
        <IconButton icon="icon_share" label={Strings.campaignView_sharedTitle} onPress={share} />
      }
    />
  );
}
