/*
 * Stacks up to three temporary teasers: compensation, a New Year page and one campaign bubble.
 * Each part decides by itself whether it has something to draw and gives null otherwise, so the
 * stack can be empty. The two drawn here open their page in the browser screen through the
 * navigator. Only the campaign bubble reports its press, through the callback handed down from the
 * parent.
 */
import { useState } from 'react';
import { type CampaignBubble, getCampaignBubbles } from '@/core/config/campaigns';
import { OrlemLiveViewBtn } from '@/core/tracking/ButtonNames';
import { useTurns } from '@/core/useTurns';
import { useUser } from '@/core/useUser';
import { Strings } from '@/i18n/Strings';
import type { Navigator } from '@/platform/navigator/types';
import { ImageAssets } from '@/ui/images';
import { Teaser } from '@/ui/Teaser';
import { CompensationBanner } from './components/CompensationBanner';

interface MatchTeasersProps {
  navigator: Navigator;
  buttonClickEvent: (name: string) => void;
}

/** What is on for a while: what the member is owed, the season's campaign, and what goes on in live rooms. */
export const MatchTeasers = ({ navigator, buttonClickEvent }: MatchTeasersProps) => (
  <>
    <CompensationBanner navigator={navigator} />
    <NewYearBubble navigator={navigator} />
    <CampaignBubbles navigator={navigator} buttonClickEvent={buttonClickEvent} />
  </>
);

function NewYearBubble({ navigator }: { navigator: Navigator }) {
  const { enabled, url } = useUser()?.cnyConfig ?? {};
  // A flag without an address, or an address without the flag, draws nothing. The check also
  // narrows url to a string for the press handler below.
  if (!enabled || !url) return null;
  const open = () =>
    navigator.push({
      screen: 'views.BrowserView',
      title: Strings.cnyBubble_title,
      passProps: { url },
    });
  return (
    <Teaser
      picture={ImageAssets.img_float_cny}
      title={Strings.cnyBubble_title}
      text={Strings.cnyBubble_desc}
      onPress={open}
    />
  );
}

const TURN_MS = 5_000;

/** Those that are on now take turns in one place. */
function CampaignBubbles({ navigator, buttonClickEvent }: MatchTeasersProps) {
  // The returned user is not needed here. The hook is called for its part in redrawing, because
  // getCampaignBubbles takes no argument that would show this component a change.
  useUser();
  const [turn, setTurn] = useState(0);
  // Bubbles without an address are dropped before the turns are counted, so that no turn is spent
  // on a teaser that leads nowhere.
  const bubbles = getCampaignBubbles().filter(({ campaign_url }) => campaign_url);
  // The turns get an interval only while there is a bubble to show; with an empty list undefined
  // is passed in its place.
  useTurns(setTurn, bubbles.length > 0 ? TURN_MS : undefined);
  // The remainder keeps the index within the list even after the list has shrunk: turn 4 of three
  // bubbles shows index 1. With no bubbles the remainder is NaN, the lookup gives undefined, and
  // the next line returns null. That return must stay below the hooks, which have to run on each
  // render.
  const bubble = bubbles[turn % bubbles.length];
  if (!bubble) return null;
  // The default for campaign_url only satisfies the type, as bubbles without an address were
  // filtered out above.
  function open({ float_text, campaign_url = '' }: CampaignBubble) {
    buttonClickEvent(`${OrlemLiveViewBtn.ClickLiveCampaign}_${float_text}`);
    navigator.push({ screen: 'views.BrowserView', passProps: { url: campaign_url } });
  }
  return (
    <Teaser
      picture={{ uri: bubble.float_url }}
      title={bubble.float_text ?? ''}
      onPress={() => open(bubble)}
    />
  );
}
