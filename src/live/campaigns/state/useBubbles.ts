/*
 * Collects the room's floating offers into one list of bubbles, each with a picture, a label and
 * an action. Campaigns pass two filters: `withGifts` keeps those with a gift tab and a picture,
 * and `shownCampaigns` picks among them by the state of the stage and the clock. The ranking, the
 * vote and the bundle join only while they have something to show. The order of the returned array
 * is the order of urgency.
 */
import type { ImageSourcePropType } from 'react-native';
import type { RadioCampaign } from '@/api/routes/sideServices';
import { getEventScheduleName } from '@/core/config/categories';
import { getRadioGiftTabs } from '@/core/config/gifts';
import { OrlemLiveViewBtn } from '@/core/tracking/ButtonNames';
import { Strings } from '@/i18n/Strings';
import { ImageAssets } from '@/ui/images';
import { useButtonReport } from '../../room/useButtonReport';
import { useRoom } from '../../room/useRoom';
import { isLate } from '../createLeaders';
import { campaignCountDownText, hasEnded, shownCampaigns, withGifts } from './campaigns';
import { useBundlePicture } from './useBundlePicture';
import { useStage } from './useStage';

/**
 * `key` tells the bubbles apart in a list, so the fixed keys must differ from each other and from
 * campaign ids.
 */
interface Bubble {
  key: string;
  label: string;
  /** The time left, renewed every second. */
  text?: () => string | undefined;
  picture: ImageSourcePropType;
  onPress: () => void;
}

/** The room's offers besides gifts, the most urgent first. */
export function useBubbles(): Bubble[] {
  const { about, campaigns, clock, host, isHost, leaders, navigator, panels, vote } = useRoom();
  const { onPK, isStageShown } = useStage();
  const report = useButtonReport();
  const { radioCampaign, radioCampaignList } = campaigns.use();
  const { kind } = leaders.use();
  const ballot = vote.usePart((state) => state.vote);
  const stairBundle = useBundlePicture();

  // A contest counts as a full stage even without seats or a video. It hides the bundle and, late
  // in the hour, the campaigns that are not the room's own.
  const isCompact = isStageShown || onPK;
  const situation = { radioCampaign, onPK, isCompact, isLate: clock.usePart(isLate) };
  const known = withGifts(radioCampaignList, getRadioGiftTabs(about.get().regionId, host.id));

  // Guests get the gift panel at the campaign's tab as long as it runs, also when its end is
  // unknown. Hosts, and guests after the end, get the event's page. Without a page address the
  // press is only reported.
  function open(campaign: RadioCampaign) {
    const { name = '', name_id, event_page_url: url } = campaign;
    report(`${OrlemLiveViewBtn.ClickLiveCampaign}_${name}`);
    // Hosts can't give to themselves, and see the event's page.
    if (!isHost && !hasEnded(campaign)) return panels.showPanel('gift', { tab: name_id });
    const showEventSchedule = getEventScheduleName();
    if (url) navigator.push({ screen: 'views.BrowserView', passProps: { url, showEventSchedule } });
  }

  return [
    ...(kind
      ? [
          {
            key: kind,
            label: Strings.angelRadioView_hourCatnipRank,
            text: leaders.timeLeft,
            picture:
              ImageAssets[kind === 'event' ? 'float_banner_pk_room' : 'float_banner_hourly_rank'],
            onPress: leaders.open,
          },
        ]
      : []),
    ...shownCampaigns(known, situation).map((campaign) => ({
      key: campaign.name_id,
      label: campaign.name ?? '',
      // A campaign without a known end shows its name in place of the time left.
      text: () => campaignCountDownText(campaign) ?? campaign.name,
      picture: { uri: campaign.float_url, cache: 'force-cache' as const },
      onPress: () => open(campaign),
    })),
    ...(ballot
      ? [
          {
            key: 'vote',
            label: ballot.button_name ?? '',
            // There is no countdown for a vote, so its text stays the button's name.
            text: () => ballot.button_name,
            picture: { uri: ballot.left_button?.image_url },
            onPress: () => void vote.open(),
          },
        ]
      : []),
    ...(stairBundle && !isCompact
      ? [
          {
            key: 'stair bundle',
            label: Strings.stairBundle_getMore,
            picture: stairBundle,
            onPress: () =>
              navigator.showModal({
                screen: 'views.StairBundleView',
                navigatorStyle: { navBarHidden: true },
              }),
          },
        ]
      : []),
  ];
}
