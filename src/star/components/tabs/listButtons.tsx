/*
 * Gathers the buttons that stand in the bar of the list tabs. Search, ranking and records each
 * push a screen, while the filter shows a modal over the current one. The filter button takes its
 * colour from the shared wishes, and the spotlight button appears only while that feature is
 * enabled.
 */
import { Image } from 'react-native';
import { isSpotlightEnable } from '@/core/session/spotlight';
import { getTheme } from '@/core/Theme';
import { Feature, SpotlightBtn } from '@/core/tracking/ButtonNames';
import type { ScreenTracking } from '@/core/tracking/useScreenTracking';
import { Strings } from '@/i18n/Strings';
import type { Navigator } from '@/platform/navigator/types';
import { openSpotlightPanel } from '@/rewards/openSpotlightPanel';
import { Icon } from '@/ui/Icon';
import { ImageAssets } from '@/ui/images';
import { BarButton } from '@/ui/navbar/BarButton';
import { loadWishes, useWishes } from '../../state/wishes';

interface ListButtonProps {
  navigator: Navigator;
}

/** Searches for members by name. */
export function SearchButton({ navigator, onPress }: ListButtonProps & { onPress: () => void }) {
  const open = () => {
    // Runs before the push, so the caller's work is started before the search screen is asked for.
    onPress();
    navigator.push({
      screen: 'views.SearchKeywordView',
      navigatorStyle: { navBarHidden: true },
    });
  };
  return (
    <BarButton label={Strings.searchKeywordView_searchUsers} onPress={open}>
      <Icon name="icon_search" />
    </BarButton>
  );
}

export function RankingButton({ navigator }: ListButtonProps) {
  // One text serves as the label of the button and as the title of the pushed screen.
  const title = Strings.leaderboardView_title;
  const open = () =>
    navigator.push({
      screen: 'views.LeaderboardView',
      title,
      navigatorStyle: { navBarNoBorder: true },
    });
  return (
    <BarButton label={title} onPress={open}>
      <Icon name="icon_rank" />
    </BarButton>
  );
}

/** A host's earnings and calls. */
export function RecordsButton({ navigator }: ListButtonProps) {
  const title = Strings.angelReportsSummaryView_myRecord;
  const open = () =>
    navigator.push({
      screen: 'views.AngelReportsSummaryView',
      title,
      passProps: { viewFrom: 'star' },
      navigatorStyle: { navBarNoBorder: true },
    });
  return (
    <BarButton label={title} onPress={open}>
      <Icon name="icon_list" />
    </BarButton>
  );
}

/** Opens the filter of the lists, and is coloured while one is set. */
export function FilterButton({ navigator }: ListButtonProps) {
  const { wantTarget, voiceTypes } = useWishes();
  // Either wish is enough: 'all' with two voice types colours the button, and so does another
  // target with none.
  const isOn = wantTarget !== 'all' || voiceTypes.length > 0;
  async function open() {
    // The modal waits for the wishes. If loading them fails, showModal is not reached.
    await loadWishes();
    navigator.showModal({
      screen: 'views.VoiceTypeFilterModal',
      navigatorStyle: {
        navBarHidden: true,
        screenBackgroundColor: surface.veil,
        modalPresentationStyle: 'overCurrentContext',
      },
    });
  }
  return (
    <BarButton label={Strings.filter} isOn={isOn} onPress={open}>
      <Icon name="icon_filter" color={isOn ? olBlue : 'white'} />
    </BarButton>
  );
}

/** Buys a spotlight, which puts the member first for a while. */
export function SpotlightButton({ spotlightEvent }: Pick<ScreenTracking, 'spotlightEvent'>) {
  // No hook runs in this component, so the early return cannot upset their order. The setting is
  // read anew at each render.
  if (!isSpotlightEnable()) return null;
  // The panel and the tracking event get the same source, so both name the same button.
  const source = SpotlightBtn.FlashBuy;
  const open = () => {
    openSpotlightPanel(source);
    spotlightEvent({ source, feature: Feature.Spotlight });
  };
  return (
    <BarButton label={Strings.spotlight_banner_title} onPress={open}>
      <Image source={ImageAssets.icon_spotlight} style={{ width: 24, height: 24 }} />
    </BarButton>
  );
}

const { surface, olBlue } = getTheme();
